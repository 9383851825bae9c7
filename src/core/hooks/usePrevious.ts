import { useEffect, useRef } from "react";

/** The value of the render just before, the same one again if it has not changed; undefined in the first. */
export function usePrevious<Value>(value: Value): Value | undefined {
  // The compiler allows no look at what an earlier render has left behind, which is all that this does.
  "use no memo";
  const previous = useRef<Value>(undefined);
  useEffect(() => {
    previous.current = value;
  });
  return previous.current;
}
