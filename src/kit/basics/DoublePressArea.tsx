import { useEffect, useRef, useState } from "react";
import { type GestureResponderEvent, Platform, StyleSheet, type ViewStyle } from "react-native";
import { activation } from "@/platform/activation";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { NativeTouchable, type TouchableProps } from "./NativeTouchable";
import { TarveloIcon } from "./TarveloIcon";

interface DoublePressAreaProps extends Omit<TouchableProps, "onPress"> {
  /** Not called on a double press. */
  onPress?: () => void;
  /** Keyboards and screen readers call it with one press or, if there is an `onPress`, with a separate button. */
  onDoublePress?: () => void;
}

/** Tells a double press from a single one. */
export function DoublePressArea({ onPress, onDoublePress, style, ...props }: DoublePressAreaProps) {
  const single = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(single.current), []);

  const press = (event: GestureResponderEvent) => {
    if (!onDoublePress || activation.is(event)) {
      (onPress ?? onDoublePress)?.();
    } else if (single.current) {
      clearTimeout(single.current);
      single.current = undefined;
      onDoublePress();
    } else {
      single.current = setTimeout(() => {
        single.current = undefined;
        onPress?.();
      }, 300);
    }
  };

  return (
    <>
      <NativeTouchable {...props} onPress={press} style={[styles.area, !onPress && styles.still, style]} />
      {onPress && onDoublePress && !props.disabled && activation.isPossible() && (
        <EditButton label={props.accessibilityLabel} onPress={onDoublePress} />
      )}
    </>
  );
}

/** In the browser it is visible only while it has the keyboard's focus. */
function EditButton({ label, onPress }: { label?: string; onPress: () => void }) {
  const [isFocused, setFocused] = useState(Platform.OS !== "web");
  return (
    <NativeTouchable
      onPress={onPress}
      accessibilityLabel={label ? `${strings.spoken.edit}, ${label}` : strings.spoken.edit}
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(Platform.OS !== "web")}
      style={[styles.edit, !isFocused && styles.unseen]}
    >
      <TarveloIcon name="pencil" size={22} color={colors.primary} />
    </NativeTouchable>
  );
}

const styles = StyleSheet.create({
  // Else a double click selects a word in the browser.
  area: { userSelect: "none" } as ViewStyle,
  // Isn't dimmed by a single press, which does nothing here.
  still: { opacity: 1 },
  edit: {
    position: "absolute",
    top: 0,
    bottom: 0,
    right: 0,
    width: 44,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: colors.screenBackground,
  },
  unseen: { opacity: 0, pointerEvents: "none" },
});
