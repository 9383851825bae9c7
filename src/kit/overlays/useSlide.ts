import { useEffect, useRef, useState } from "react";
import { Animated, Platform } from "react-native";
import { isMotionReduced } from "@/platform/reducedMotion";

interface Timing {
  duration: number;
  delay?: number;
  /** The value drives a height or the like, which the native driver can't animate. */
  movesLayout?: boolean;
}

/** Returns a value that is animated to 1 while `isOn`, and back to 0; whether it has reached 1; whether it has left 0. */
export function useSlide(isOn: boolean, { duration, delay = 0, movesLayout = false }: Timing) {
  const [value] = useState(() => new Animated.Value(isOn ? 1 : 0));
  const [hasArrived, setArrived] = useState(isOn);
  const aim = useRef(isOn);

  useEffect(() => {
    // An animation from a value to the same one would still run, and slow down a screen that is opening.
    if (aim.current === isOn) return;
    aim.current = isOn;
    const isInstant = isMotionReduced();
    const slide = Animated.timing(value, {
      toValue: isOn ? 1 : 0,
      duration: isInstant ? 0 : duration,
      delay: isInstant ? 0 : delay,
      useNativeDriver: !movesLayout && Platform.OS !== "web",
    });
    slide.start(({ finished }) => {
      if (finished) setArrived(isOn);
    });
    return () => slide.stop();
  }, [isOn]);

  return [value, isOn && hasArrived, isOn || hasArrived] as const;
}
