import { useRef } from "react";

/** A press handler that answers only to two presses in quick succession. */
export function useDoublePress(onDoublePress: () => void) {
  const lastPress = useRef(0);
  return () => {
    const now = Date.now();
    const isSecond = now - lastPress.current < 300;
    lastPress.current = isSecond ? 0 : now;
    if (isSecond) onDoublePress();
  };
}
