import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useNow } from "@/core/hooks/useNow";
import { useTypeSelector } from "@/core/state";
import type { Message } from "@/data/messages/chat";
import { AvatarBadge } from "@/kit/basics/AvatarBadge";
import { readablePhone } from "@/kit/fields/inputMasks";
import { InlineLink } from "@/kit/html/InlineLink";
import { TextWithLinks } from "@/kit/html/TextWithLinks";
import { FailsAlone } from "@/kit/overlays/FailsAlone";
import { CustomText } from "@/kit/uiKitIndex";
import { openUrl } from "@/platform/links";
import { formatToMessageTime } from "@/texts/format";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { Attachment } from "./Attachment";
import { type AnyAttachment, toAttachmentFile } from "./attachmentFile";
import { DeliveryStatus } from "./DeliveryStatus";
import { RepliedMessage } from "./RepliedMessage";

/** A message of a chat, a review or a support ticket. */
export interface ShownMessage extends Partial<Omit<Message, "id" | "created_at" | "attachments">> {
  id: number;
  created_at: string;
  attachments?: AnyAttachment[];
  /** The text of a ticket's message. */
  message?: string;
}

export interface DialogMessageProps {
  message: ShownMessage;
  /** The author. */
  title?: string;
  /** Written by the current user. Screen readers say so, since they can't tell it from the side. */
  isOwn?: boolean;
  /** Shown before the time. */
  label?: string;
  /** The channel whose logo is shown as the avatar. */
  handle?: string;
  withAvatar?: boolean;
  /** Shows the delivery status. */
  withStatus?: boolean;
  side?: "left" | "centre" | "right";
  background?: string;
  /** Called with the id of the message that this one answers. Without it that message isn't shown. */
  onRepliedPress?: (id: number) => void;
}

export function DialogMessage({
  message,
  title = "",
  isOwn = false,
  label,
  handle,
  withAvatar = true,
  withStatus = false,
  side = "left",
  background = colors.white,
  onRepliedPress,
}: DialogMessageProps) {
  const { width } = useWindowDimensions();
  const ticketsToken = useTypeSelector((state) => state.loginData.ticketsToken);
  const { reply_message, link_attachment, attachments = [] } = message;
  const text = message.message_body || message.message;
  const time = useNow(() => formatToMessageTime(message.created_at));
  const name = readablePhone(title);

  return (
    <View style={[styles.row, { justifyContent: places[side] }]}>
      {withAvatar && <AvatarBadge name={title} messager={handle} size={36} />}
      <View
        style={[
          styles.bubble,
          side === "centre" && styles.square,
          { backgroundColor: background, maxWidth: width * 0.7 + (withAvatar ? 0 : 36) },
        ]}
      >
        {!!name && (
          <CustomText type="caption1-medium" color="secondaryText" numberOfLines={1}>
            {name}
          </CustomText>
        )}
        {isOwn && <CustomText style={styles.unseen}>{strings.spoken.you}</CustomText>}
        {reply_message && onRepliedPress && (
          <RepliedMessage name={name} message={reply_message} onPress={() => onRepliedPress(reply_message.id)} />
        )}
        {!!text && (
          <TextWithLinks selectable style={styles.text}>
            {text}
          </TextWithLinks>
        )}
        {attachments.map((attachment) => (
          <FailsAlone key={attachment.id} subject={attachment}>
            <Attachment file={toAttachmentFile(attachment, ticketsToken)} />
          </FailsAlone>
        ))}
        {!!link_attachment && <LinkCard html={link_attachment} />}
        <View style={styles.foot}>
          <CustomText type="caption2">{[label, time].filter(Boolean).join(" ")}</CustomText>
          {withStatus && <DeliveryStatus message={message} />}
        </View>
      </View>
    </View>
  );
}

/** Shows the first link of an HTML text. */
function LinkCard({ html }: { html: string }) {
  const text = />([^<]+)<\/a>/.exec(html)?.[1];
  const url = html.split('"').find((piece) => piece.includes("http"));
  if (!text) return null;
  // The address comes from the customer: other schemes could open other apps.
  if (!url || !/^https?:\/\//i.test(url)) return <CustomText color="link">{text}</CustomText>;
  return <InlineLink onPress={() => openUrl(url).catch(() => undefined)}>{text}</InlineLink>;
}

const places = { left: "flex-start", centre: "center", right: "flex-end" } as const;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "flex-end", gap: 8, paddingHorizontal: 12, paddingVertical: 4 },
  bubble: { flexShrink: 1, gap: 4, paddingHorizontal: 12, paddingVertical: 8, borderRadius: 16 },
  square: { borderRadius: 0 },
  unseen: { position: "absolute", color: "transparent", userSelect: "none", pointerEvents: "none" },
  text: { lineHeight: 20 },
  foot: { flexDirection: "row", alignItems: "center", justifyContent: "flex-end", gap: 4 },
});
