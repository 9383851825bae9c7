import { NotificationTypes } from "@/data/account/notificationTypes";
import { colors } from "@/theme/palettes";
import type { TarveloIconName } from "../basics/TarveloIcon";

interface NoticeLook {
  background: string;
  border: string;
  icon: TarveloIconName;
  iconColor: string;
}

export const noticeLooks: Record<NotificationTypes, NoticeLook> = {
  success: {
    background: colors.green_lighten,
    border: colors.success,
    icon: "check-fill",
    iconColor: colors.green,
  },
  info: { background: colors.blue_3, border: colors.blue_1, icon: "info-fill", iconColor: colors.info },
  warning: {
    background: colors.warning,
    border: colors.orange_line,
    icon: "warning-fill",
    iconColor: colors.orange,
  },
  error: {
    background: colors.red_lighten,
    border: colors.red_line,
    icon: "alert-octagon-outline",
    iconColor: colors.danger,
  },
};

/** An unknown type looks like "info". */
export const noticeKind = (type?: string): NotificationTypes =>
  type !== undefined && Object.hasOwn(noticeLooks, type) ? (type as NotificationTypes) : NotificationTypes.Info;
