import { useEffect } from "react";
import { AccessibilityInfo, KeyboardAvoidingView, Platform, StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { colors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";
import { TarveloIcon } from "../basics/TarveloIcon";
import type { HeldToast } from "./toasts";

const DISTANCE = 50;

/** Lies above everything and lets every touch through. */
export function ToastUI({ toasts }: { toasts: readonly HeldToast[] }) {
  const { top, bottom } = useSafeAreaInsets();
  const places = {
    top: { top: Math.max(DISTANCE, top), left: 0, right: 0 },
    "top-left": { top: Math.max(DISTANCE, top), left: 0 },
    "top-right": { top: Math.max(DISTANCE, top), right: 0 },
    bottom: { bottom: Math.max(DISTANCE, bottom), left: 0, right: 0 },
    "bottom-left": { bottom: Math.max(DISTANCE, bottom), left: 0 },
    "bottom-right": { bottom: Math.max(DISTANCE, bottom), right: 0 },
  };
  const visible = toasts.filter(({ isVisible }) => isVisible);
  const placeOf = ({ placement = "bottom" }: HeldToast) => placement;
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.layer}>
      <View style={styles.room}>
        {visible.map((toast, index) => (
          <View
            key={toast.key}
            style={[
              styles.place,
              places[placeOf(toast)],
              // A longer text would stick out from behind the one that covers it.
              visible.slice(index + 1).some((later) => placeOf(later) === placeOf(toast)) && { opacity: 0 },
            ]}
          >
            <Pill title={toast.title} type={toast.type} />
          </View>
        ))}
      </View>
    </KeyboardAvoidingView>
  );
}

const kinds = {
  success: { color: colors.green, icon: "circle-check" },
  warning: { color: colors.orange, icon: "alert-circle-outline" },
  danger: { color: colors.red, icon: "alert-outline" },
} as const;

const neutral = { color: colors.info, icon: "alert-circle-outline" } as const;

function Pill({ title, type }: Pick<HeldToast, "title" | "type">) {
  const { width } = useWindowDimensions();
  const { color, icon } = type ? kinds[type] : neutral;

  useEffect(() => {
    // The other systems read out an alert by themselves.
    if (Platform.OS === "ios" && title) AccessibilityInfo.announceForAccessibility(title);
  }, [title]);

  return (
    <View
      accessible
      role="alert"
      accessibilityLiveRegion="assertive"
      style={[styles.pill, { backgroundColor: color, maxWidth: width * 0.85 }]}
    >
      <TarveloIcon name={icon} size={24} color={colors.white} />
      <CustomText color="white" style={[styles.text, { maxWidth: width * 0.7 }]}>
        {title}
      </CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
  room: { flex: 1 },
  place: { position: "absolute", alignItems: "center" },
  pill: { flexDirection: "row", alignItems: "center", width: "100%", borderRadius: 6, padding: 12 },
  text: { flexShrink: 1, marginHorizontal: 12, fontSize: 14 },
});
