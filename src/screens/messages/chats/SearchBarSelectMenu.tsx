import { ActivityIndicator, StyleSheet } from "react-native";
import { useTypeSelector } from "@/core/state";
import { hasFullChatRights } from "@/data/messages/chatRights";
import { MenuButton } from "@/kit/header/MenuButton";
import { CustomText } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { FILTERSBAR_HEIGHT } from "@/theme/sizes";
import type { useChatsSelection } from "./useChatsSelection";

/** The number of selected chats, and the menu for them. */
export function SearchBarSelectMenu({ selection }: { selection: ReturnType<typeof useChatsSelection> }) {
  const mayDelete = useTypeSelector(hasFullChatRights);
  const { selected, isRunning, markRead, markUnread, askToDelete } = selection;
  return (
    <>
      <CustomText type="caption1" allowFontScaling={false} style={styles.text}>
        {`${strings.selected} ${selected.length}`}
      </CustomText>
      {isRunning ? (
        <ActivityIndicator size="small" color={colors.loader} />
      ) : (
        <MenuButton
          containerStyle={styles.menu}
          options={[
            { text: strings.buttons.markAsRead, callback: markRead },
            { text: strings.buttons.markAsUnread, callback: markUnread },
            { text: strings.buttons.delete, callback: askToDelete, color: colors.danger, isHidden: !mayDelete },
          ]}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  text: { lineHeight: FILTERSBAR_HEIGHT },
  menu: { height: FILTERSBAR_HEIGHT, justifyContent: "center" },
});
