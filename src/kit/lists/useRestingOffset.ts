import { useEffect, useRef, useState } from "react";
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, Platform } from "react-native";
import { useStableCallback } from "@/core/hooks/useStableCallback";

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** A list's scroll offset after each drag and fling, for the search bar, and the list's scroll handlers. */
export function useRestingOffset(onScroll?: (event: ScrollEvent) => void) {
  const [offset] = useState(() => new Animated.Value(0));
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const rest = useStableCallback(({ nativeEvent }: ScrollEvent) => offset.setValue(nativeEvent.contentOffset.y));
  const follow = useStableCallback((event: ScrollEvent) => {
    onScroll?.(event);
    const { y } = event.nativeEvent.contentOffset;
    clearTimeout(timer.current);
    // A list that was emptied is back at its top without a drag.
    if (y <= 0) offset.setValue(0);
    // A mouse wheel sends no "scroll ended": wait for a pause instead.
    else if (Platform.OS === "web") timer.current = setTimeout(() => offset.setValue(y), 150);
  });

  useEffect(() => () => clearTimeout(timer.current), []);

  return [offset, { onScroll: follow, onScrollEndDrag: rest, onMomentumScrollEnd: rest }] as const;
}
