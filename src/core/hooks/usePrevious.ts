import { useEffect, useRef } from "react";

/** The value in the previous render; undefined in the first one. */
export function usePrevious<Value>(value: Value): Value | undefined {
  // The React compiler doesn't allow reading a ref during a render, which is the point of this hook.
  "use no memo";
  const previous = useRef<Value>(undefined);
  useEffect(() => {
    previous.current = value;
  });
  return previous.current;
}
