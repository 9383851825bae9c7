import { type ComponentProps, use } from "react";
import { Platform, Pressable, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { presses } from "@/platform/presses";
import { LockContext } from "./Lockable";

export interface TouchableProps extends Omit<ComponentProps<typeof Pressable>, "style"> {
  style?: StyleProp<ViewStyle>;
}

/** The one pressable of the app: a button unless told otherwise, dimmed while pressed. */
export function NativeTouchable({
  style,
  disabled: isDisabled,
  accessibilityRole = "button",
  accessibilityState: state,
  onPress,
  ...props
}: TouchableProps) {
  const isLocked = use(LockContext);
  const disabled = isDisabled || isLocked;
  return (
    <Pressable
      accessibilityRole={accessibilityRole}
      // The browser build ignores `accessibilityState`.
      aria-busy={state?.busy}
      aria-checked={state?.checked}
      aria-expanded={state?.expanded}
      aria-selected={state?.selected}
      {...(Platform.OS === "web" && { onKeyDown: pressOnSpace })}
      {...props}
      onPress={onPress && presses.heed(onPress)}
      disabled={disabled}
      style={({ pressed }) => [pressed && !disabled && styles.pressed, style]}
    />
  );
}

/** The browser build turns the space key into a press only on buttons; check boxes, switches and tabs need it, too. */
function pressOnSpace(event: KeyboardEvent) {
  const element = event.currentTarget as HTMLElement;
  if (event.key !== " " || event.target !== element || element.role === "button") return;
  event.preventDefault();
  element.click();
}

const styles = StyleSheet.create({ pressed: { opacity: 0.4 } });
