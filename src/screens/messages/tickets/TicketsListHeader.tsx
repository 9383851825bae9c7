import { StyleSheet, View } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { removeDisplayedNotifications } from "@/core/notices/shownNotices";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { openJivoChat } from "@/core/supportChat";
import { trackEvent } from "@/core/tracking";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { UnreadDot } from "../UnreadDot";

/** Opens the live chat with the support team. */
export function TicketsListHeader() {
  const dispatch = useAppDispatch();
  const hasUnread = useTypeSelector(({ jivo }) => jivo.messagesUnread);
  const [, runOnce] = useRunOnce();

  const open = async () => {
    trackEvent("open_jivo");
    await dispatch(removeDisplayedNotifications({ jivo_sdk_message: true }));
    openJivoChat();
  };

  return (
    <NativeTouchable onPress={() => runOnce(open)} style={styles.card}>
      <View style={styles.texts}>
        <View style={styles.title}>
          <CustomText type="body-medium" style={styles.name}>
            {strings.jivo.name}
          </CustomText>
          {hasUnread && <UnreadDot />}
        </View>
        <CustomText type="caption1" color="secondaryText">
          {strings.jivo.description}
        </CustomText>
      </View>
      <TarveloIcon name="chevron-right" size={18} color={colors.secondaryText} />
    </NativeTouchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    margin: 16,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.blue_1,
    backgroundColor: colors.blue_3,
  },
  texts: { flex: 1, gap: 4 },
  title: { flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flexShrink: 1 },
});
