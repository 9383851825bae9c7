/*
 * Draws the top row of the home tab from its props alone: the user on the left, the bell with its
 * unread count on the right. Both halves are buttons that navigate by themselves, so the parent
 * passes no handlers.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { navigate } from "@/core/navigation";
import type { SavedUser } from "@/core/session/signIn";
import { SimpleNameAvatar } from "@/kit/sharedComponentsIndex";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { APPBAR_HEIGHT } from "@/theme/sizes";

interface Props {
  /**
   * Without a user, or with an empty name, the welcome text takes the name's place.
   */
  user?: SavedUser;
  /** The number of unread notices. */
  notificationsBadge: number;
}

/** The user's name, which opens the profile, and the bell, which opens the notices. */
export function HomeHeader({ user, notificationsBadge }: Props) {
  // The name may take up to 60% of the window, for example 234 of 390, and is cut to one line
  // beyond that.
  const { width } = useWindowDimensions();
  const bellLabel = strings.notifications.screenHeader;
  // The count is added to the bell's spoken label, because that label replaces the badge's text
  // for screen readers. At zero the number is neither drawn nor spoken.
  return (
    <View style={styles.row}>
      <NativeTouchable onPress={() => navigate("AccountProfileSettings")} style={styles.user}>
        <SimpleNameAvatar name={user?.name} size={36} />
        <CustomText type="body-medium" numberOfLines={1} style={{ maxWidth: width * 0.6, flexShrink: 1 }}>
          {user?.name || strings.welcome}
        </CustomText>
        <TarveloIcon name="menu-right" size={20} color={colors.chevron} style={{ left: -6 }} />
      </NativeTouchable>
      <NativeTouchable
        onPress={() => navigate("Notifications", {})}
        accessibilityLabel={notificationsBadge > 0 ? `${bellLabel}, ${notificationsBadge}` : bellLabel}
        style={styles.bell}
      >
        <TarveloIcon name="bell" size={24} color={colors.icon} />
        {notificationsBadge > 0 && (
          <View style={styles.badge}>
            <CustomText type="caption2-medium" color="lightText" allowFontScaling={false}>
              {notificationsBadge}
            </CustomText>
          </View>
        )}
      </NativeTouchable>
    </View>
  );
}

/**
 * The icon spans 16 to 40 within the bell, so a badge starting at 28 overlaps its right half. One
 * digit fits the circle of 18 with a radius of 9. The height is fixed, which is why the badge's
 * text doesn't follow the system's font size.
 */
const styles = StyleSheet.create({
  row: {
    height: APPBAR_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingLeft: 16,
  },
  user: { flexShrink: 1, minHeight: 44, flexDirection: "row", alignItems: "center", gap: 8 },
  bell: { minWidth: 56, height: 44, paddingHorizontal: 16, justifyContent: "center" },
  // Long numbers extend to the right, so that they don't cover the bell.
  badge: {
    position: "absolute",
    top: 4,
    left: 28,
    minWidth: 18,
    height: 18,
    paddingHorizontal: 4,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 9,
    backgroundColor: colors.danger,
  },
});
