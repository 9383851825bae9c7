import { useEffect, useState } from "react";
import {
  AccessibilityInfo,
  KeyboardAvoidingView,
  Platform,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
} from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Toast } from "@/core/notices/toast";
import { keyboard } from "@/platform/keyboard";
import { colors } from "@/theme/palettes";
import { BOTTOM_TAB_HEIGHT } from "@/theme/sizes";
import { CustomText } from "../basics/CustomText";
import { TarveloIcon } from "../basics/TarveloIcon";
import type { HeldToast } from "./toasts";

const TOP_DISTANCE = 50;
const GAP = 12;

/** The toasts, above everything but the tab bar. A tap on one closes it; taps beside it reach the app. */
export function ToastUI({ toasts }: { toasts: readonly HeldToast[] }) {
  const insets = useSafeAreaInsets();
  const [isAboveKeyboard, setAboveKeyboard] = useState(false);
  useEffect(() => keyboard.onChange((_, keyboardTop) => setAboveKeyboard(keyboardTop < Infinity)), []);

  const top = Math.max(TOP_DISTANCE, insets.top);
  const bottom = isAboveKeyboard ? GAP : BOTTOM_TAB_HEIGHT + insets.bottom + GAP;
  const places = {
    top: { top, left: 0, right: 0 },
    "top-left": { top, left: 0 },
    "top-right": { top, right: 0 },
    bottom: { bottom, left: 0, right: 0 },
    "bottom-left": { bottom, left: 0 },
    "bottom-right": { bottom, right: 0 },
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
              // Only the latest toast of a place is visible: a longer one would stick out from behind it.
              visible.slice(index + 1).some((later) => placeOf(later) === placeOf(toast)) && styles.covered,
            ]}
          >
            <Pill toast={toast} />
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

function Pill({ toast: { id, title, type } }: { toast: HeldToast }) {
  const { width } = useWindowDimensions();
  const { color, icon } = type ? kinds[type] : neutral;

  useEffect(() => {
    // Android and browsers read out `role="alert"` by themselves.
    if (Platform.OS === "ios" && title) AccessibilityInfo.announceForAccessibility(title);
  }, [title]);

  return (
    <Pressable
      onPress={() => Toast.close(id)}
      tabIndex={-1}
      role="alert"
      accessibilityLiveRegion="assertive"
      style={[styles.pill, { backgroundColor: color, maxWidth: width * 0.85 }]}
    >
      <TarveloIcon name={icon} size={24} color={colors.white} />
      <CustomText color="white" style={[styles.text, { maxWidth: width * 0.7 }]}>
        {title}
      </CustomText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: "box-none" },
  room: { flex: 1, pointerEvents: "box-none" },
  place: { position: "absolute", alignItems: "center", pointerEvents: "box-none" },
  covered: { opacity: 0, pointerEvents: "none" },
  pill: { flexDirection: "row", alignItems: "center", width: "100%", borderRadius: 6, padding: 12 },
  text: { flexShrink: 1, marginHorizontal: 12, fontSize: 14 },
});
