/*
 * Draws a progress bar that can also set the position. While a finger is down, `held` takes the
 * place of `position`, so the progress of the sound doesn't move the bar under the finger. Lifting
 * the finger reports the place through `onSeek` and clears `held`. Arrow keys and accessibility
 * actions don't use `held`: they seek at once, by `STEP` from the current position.
 */
import { useState } from "react";
import { type GestureResponderEvent, StyleSheet, View } from "react-native";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

interface PositionSliderProps {
  position: number;
  /** 0 if unknown. */
  duration: number;
  /** Called when the finger is lifted. */
  onSeek?: (seconds: number) => void;
}

/**
 * In seconds.
 */
const STEP = 5;

/** The position in a sound. It can be changed by dragging and with the arrow keys. */
export function PositionSlider({ position, duration, onSeek }: PositionSliderProps) {
  // Kept from being 0, also in `onLayout`, because `placeOf` divides by it.
  const [width, setWidth] = useState(1);
  const [held, setHeld] = useState<number>();
  // Without a known duration or a handler the bar only displays: it takes no touches and no
  // keyboard focus.
  const isEnabled = duration > 0 && !!onSeek;
  const shown = held ?? position;

  // Gives whole seconds from 0 to the last full one. With a duration of 61.7 the right end rounds
  // to 62 and is cut to 61.
  const within = (seconds: number) => Math.min(Math.max(Math.round(seconds), 0), Math.floor(duration));
  // A touch at 75 on a width of 300, in a sound of 40 seconds, gives 75 / 300 * 40 = 10.
  const placeOf = ({ nativeEvent }: GestureResponderEvent) => within((nativeEvent.locationX / width) * duration);
  // Near the ends the step is shortened: from 3 seconds, one step back leads to 0.
  const move = (seconds: number) => onSeek?.(within(position + seconds));

  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || 1)}
      onStartShouldSetResponder={() => isEnabled}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => setHeld(placeOf(event))}
      onResponderMove={(event) => setHeld(placeOf(event))}
      onResponderRelease={(event) => {
        onSeek?.(placeOf(event));
        setHeld(undefined);
      }}
      onResponderTerminate={() => setHeld(undefined)}
      accessible={isEnabled}
      accessibilityRole="adjustable"
      accessibilityLabel={strings.spoken.play}
      accessibilityValue={{ min: 0, max: Math.floor(duration), now: Math.round(shown) }}
      accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
      onAccessibilityAction={({ nativeEvent }) => move(nativeEvent.actionName === "increment" ? STEP : -STEP)}
      {...{
        tabIndex: isEnabled ? 0 : -1,
        onKeyDown: ({ key }: KeyboardEvent) => {
          if (key === "ArrowRight") move(STEP);
          if (key === "ArrowLeft") move(-STEP);
        },
      }}
      style={styles.area}
    >
      <View style={styles.track}>
        <View style={[styles.done, { width: `${duration ? Math.min(shown / duration, 1) * 100 : 0}%` }]} />
      </View>
    </View>
  );
}

/**
 * `locationX` is measured from the touched view. With `pointerEvents: "none"` the thin track is
 * never that view, so the place is counted from the outer area, which is also taller and easier to
 * hit.
 */
const styles = StyleSheet.create({
  area: { height: 24, justifyContent: "center" },
  track: { height: 4, borderRadius: 2, backgroundColor: colors.gray_4, overflow: "hidden", pointerEvents: "none" },
  done: { height: 4, backgroundColor: colors.primary },
});
