/*
 * Shows a pressable text that can lock itself for a number of seconds. `useCountdown` holds the
 * seconds left, and the button derives both its title and its disabled state from them on each
 * render. A changed `initialTimerSeconds` starts a new countdown, while the same number passed
 * again leaves the present one running.
 */
import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { formatSeconds } from "@/texts/format";
import { CustomText } from "./CustomText";
import { NativeTouchable } from "./NativeTouchable";

interface TextButtonProps {
  title: string;
  /** What screen readers say in place of the title. */
  spokenText?: string;
  onPress: () => void;
  disabled?: boolean;
  /** Disables the button for this long and shows the time that is left. */
  initialTimerSeconds?: number;
  onTimerEnd?: () => void;
}

export function TextButton({
  title,
  spokenText,
  onPress,
  disabled = false,
  initialTimerSeconds = 0,
  onTimerEnd,
}: TextButtonProps) {
  const secondsLeft = useCountdown(initialTimerSeconds, onTimerEnd);
  const isDisabled = disabled || secondsLeft > 0;

  return (
    <NativeTouchable onPress={onPress} disabled={isDisabled} hitSlop={15} accessibilityLabel={spokenText}>
      <CustomText type="body-medium" color={isDisabled ? "secondaryText" : "buttonText"} style={styles.text}>
        {secondsLeft > 0 ? `${title} ${formatSeconds(secondsLeft)}` : title}
      </CustomText>
    </NativeTouchable>
  );
}

function useCountdown(seconds: number, onEnd?: () => void) {
  const [left, setLeft] = useState(seconds);
  // Lets the effect below depend on `seconds` alone, so a new `onEnd` function doesn't restart the
  // countdown.
  const end = useStableCallback(onEnd);

  useEffect(() => {
    // The initial state counts only at mount, so a later value is taken over here. With 0 the
    // button is enabled at once and `onEnd` isn't called.
    setLeft(seconds);
    if (seconds <= 0) return;

    // Measured by the clock, since timers stop while the phone sleeps.
    const endsAt = Date.now() + seconds * 1000;
    const timer = setInterval(() => {
      const now = Math.round((endsAt - Date.now()) / 1000);
      // After a long sleep `now` can be far below zero, and this keeps the state at 0.
      setLeft(Math.max(0, now));
      // At exactly 0 the interval runs on, so the enabled button is shown first; the next tick
      // gives -1, stops the timer and reports the end once.
      if (now >= 0) return;
      clearInterval(timer);
      end();
    }, 1000);
    return () => clearInterval(timer);
  }, [seconds]);

  return left;
}

const styles = StyleSheet.create({
  text: { textAlign: "center", fontVariant: ["tabular-nums"] },
});
