import { StyleSheet, View } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { useAppDispatch } from "@/core/state";
import { device } from "@/platform/device";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon, type TarveloIconName } from "../basics/TarveloIcon";
import { cleanHtml } from "../html/cleanHtml";
import { HtmlText } from "../html/HtmlText";
import { noticeKind, noticeLooks } from "./noticeLooks";
import { openNoticeLink } from "./openNoticeLink";

interface NoticeItem {
  id?: number | null;
  /** One of `NotificationTypes`; any other type looks like "info". */
  type?: string;
  title?: string | null;
  /** HTML */
  text?: string | null;
  actions?: NoticeAction[] | null;
  /** The notice has been read. */
  archived?: boolean;
}

interface NoticeAction {
  title: string;
  /** For a notice of the app itself: what a press does. */
  inAppNavigate?: () => void;
  /** For a notice from the server: the link that a press opens. */
  mobile_path?: string;
  /** Shown on iOS even if it leads out of the app. */
  iosVisible?: boolean;
}

interface NotificationRowProps {
  item: NoticeItem;
  onClose?: (id: number) => void;
  closeIcon?: TarveloIconName;
}

/** A notice from the server or from the app itself, in the colours of its type. */
export function NotificationRow({ item, onClose, closeIcon = "close" }: NotificationRowProps) {
  const { id, type, title, text, actions, archived } = item;
  const look = noticeLooks[noticeKind(type)];
  const visibleActions = actions?.filter(isVisible) ?? [];

  return (
    <View style={[styles.card, { backgroundColor: look.background, borderColor: look.border }]}>
      <TarveloIcon name={look.icon} size={20} color={look.iconColor} />
      <View style={styles.content}>
        {!!title && <CustomText type="body-medium">{title}</CustomText>}
        {!!text &&
          (/[<&]/.test(text) ? <NoticeText html={text} /> : <CustomText style={styles.text}>{text}</CustomText>)}
        {visibleActions.length > 0 && (
          <View style={styles.actions}>
            {visibleActions.map((action) => (
              <NoticeButton key={action.title} action={action} />
            ))}
          </View>
        )}
      </View>
      {typeof id === "number" && !archived && onClose && (
        <NativeTouchable
          onPress={() => onClose(id)}
          accessibilityLabel={spokenName(
            closeIcon === "eye" ? strings.buttons.markAsRead : strings.buttons.close,
            title,
          )}
          hitSlop={12}
        >
          <TarveloIcon name={closeIcon} size={20} color={colors.chevron} />
        </NativeTouchable>
      )}
    </View>
  );
}

const isVisible = ({ inAppNavigate, mobile_path, iosVisible }: NoticeAction) =>
  inAppNavigate !== undefined ||
  (!!mobile_path && (device.os === "android" || mobile_path.startsWith("tarvelo://") || iosVisible === true));

function NoticeText({ html }: { html: string }) {
  const dispatch = useAppDispatch();
  const [, runOnce] = useRunOnce();
  return (
    <HtmlText
      html={cleanHtml(html)}
      gap={0}
      onLinkPress={(link) => runOnce(() => dispatch(openNoticeLink(link)), link)}
      style={styles.text}
    />
  );
}

function NoticeButton({ action: { title, inAppNavigate, mobile_path = "" } }: { action: NoticeAction }) {
  const dispatch = useAppDispatch();
  const [isOpening, runOnce] = useRunOnce();
  return (
    <NativeTouchable
      onPress={inAppNavigate ?? (() => runOnce(() => dispatch(openNoticeLink(mobile_path))))}
      accessibilityState={{ busy: isOpening }}
      hitSlop={{ top: 12, bottom: 12, left: 8, right: 8 }}
      style={styles.action}
    >
      <CustomText type="body-medium" color={isOpening ? "secondaryText" : "primary"}>
        {title}
      </CustomText>
    </NativeTouchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "flex-start",
    gap: 12,
    marginVertical: 8,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
  },
  content: { flex: 1, gap: 8 },
  text: { lineHeight: 20 },
  actions: { flexDirection: "row", flexWrap: "wrap", rowGap: 8, columnGap: 16 },
  action: { maxWidth: "100%" },
});
