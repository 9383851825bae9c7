/*
 * Looks up a channel's handle in a table of bundled pictures and draws the match in a round frame.
 */
import { View } from "react-native";
import { Image } from "@/platform/image";
import avito from "../../../assets/messagers/avito_logo.png";
import email from "../../../assets/messagers/email_logo.png";
import instagram from "../../../assets/messagers/instagram_logo.png";
import online from "../../../assets/messagers/online_chat_logo.png";
import sms from "../../../assets/messagers/sms_logo.png";
import telegram from "../../../assets/messagers/telegram_logo.png";
import viber from "../../../assets/messagers/viber_logo.png";
import vk from "../../../assets/messagers/vk_logo.png";
import whats_app from "../../../assets/messagers/whatsapp_logo.png";

/**
 * `Partial` makes the type of a lookup include undefined, so the compiler demands an answer for
 * unknown handles. A new channel needs an import and an entry here.
 */
const logos: Partial<Record<string, number>> = {
  telegram,
  vk,
  whats_app,
  viber,
  online,
  email,
  sms,
  avito,
  instagram,
  instagram_business: instagram,
};

/** The round logo of a messaging channel, or an empty space of the same size for an unknown channel. */
export function ChannelLogo({ handle, size }: { handle?: string; size: number }) {
  // A missing handle skips the lookup and ends in the empty `View`, as an unknown one does.
  const logo = handle && logos[handle];
  const frame = { width: size, height: size, borderRadius: size / 2 };
  return logo ? <Image source={logo} style={frame} aria-hidden /> : <View style={frame} />;
}
