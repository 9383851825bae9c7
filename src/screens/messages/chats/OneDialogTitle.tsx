/*
 * Draws the header of a chat from the store: a back button, and once the chat is there, its
 * picture, its name and a menu. It finds the chat by the id in the route, through the same record
 * as the chat's screen. While the connection is down, the name gives way to a text that says it is
 * being restored.
 */
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useMemoizedUri } from "@/core/hooks/useMemoizedUri";
import type { HeaderProps, Routes } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { chatClientsSelectors, chatRecord } from "@/data/messages/chats";
import { readablePhone } from "@/kit/fields/inputMasks";
import { HeaderBackButton } from "@/kit/header/HeaderBackButton";
import { HeaderTitle } from "@/kit/header/HeaderTitle";
import { MenuButton } from "@/kit/header/MenuButton";
import { headerShadow } from "@/kit/header/ShadowLine";
import { TarveloIcon } from "@/kit/uiKitIndex";
import { Image } from "@/platform/image";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { APPBAR_HEIGHT } from "@/theme/sizes";
import { getClientName } from "./chatTexts";
import { useDialogMenu } from "./useDialogMenu";

/** The header of a chat: its customer and its menu. */
export function OneDialogTitle(header: HeaderProps<Routes["Dialog"]>) {
  const { top } = useSafeAreaInsets();
  // The id is converted to a number before the lookup, as on the chat's screen, so both find the
  // same record. Until the chat is loaded this is empty and only the back button is shown.
  const chat = useTypeSelector((state) => chatRecord.select(state, Number(header.route.params.id)));
  const clients = useTypeSelector(chatClientsSelectors.selectEntities);
  const isConnected = useTypeSelector((state) => state.messages.connected);
  const avatar = useMemoizedUri(chat?.avatar);
  // Called even without a chat, because a hook can't be skipped. If it gives no menu, the button
  // is left out.
  const menu = useDialogMenu(header, chat);

  // The height includes the padding in React Native. With a top inset of 44 the bar is 44 taller,
  // and the row below the inset keeps exactly `APPBAR_HEIGHT`.
  return (
    <View style={[styles.bar, { paddingTop: top, height: top + APPBAR_HEIGHT }]}>
      <HeaderBackButton />
      {chat && (
        <>
          <View aria-hidden style={styles.avatar}>
            {avatar ? (
              <Image source={avatar} style={styles.picture} />
            ) : (
              <TarveloIcon name="user" size={22} color={colors.primary} />
            )}
          </View>
          <View style={styles.name}>
            <HeaderTitle
              title={isConnected ? readablePhone(getClientName(chat, clients)) : `${strings.connecting}...`}
            />
          </View>
          {menu && <MenuButton options={menu} />}
        </>
      )}
    </View>
  );
}

/**
 * A radius of 18 on a box of 36 makes a circle, and the hidden overflow cuts the square picture to
 * it. The name takes the remaining width, which keeps the menu button at the right edge.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", backgroundColor: colors.screenBackground, ...headerShadow },
  avatar: {
    width: 36,
    height: 36,
    marginRight: 12,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderRadius: 18,
    backgroundColor: colors.blue_2,
  },
  picture: { width: 36, height: 36 },
  name: { flex: 1 },
});
