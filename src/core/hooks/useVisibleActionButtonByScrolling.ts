import { useRef, useState } from "react";
import type { NativeScrollEvent, NativeSyntheticEvent } from "react-native";
import { useStableCallback } from "./useStableCallback";

const STEP = 120;

/** Whether a list's floating button is shown, and the scroll handler: scrolling down hides it, up shows it again. */
export function useVisibleActionButtonByScrolling() {
  const [visible, setVisible] = useState(true);
  const offset = useRef(0);

  const onScroll = useStableCallback(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    if (Math.abs(y - offset.current) < STEP) return;
    setVisible(y <= 0 || y < offset.current);
    offset.current = y;
  });
  return [visible, onScroll] as const;
}
