import { useInsertionEffect, useRef, useState } from "react";

/** A function that stays the same while the component is mounted, and calls the latest `callback`. */
export function useStableCallback<Args extends unknown[], Result>(callback?: ((...args: Args) => Result) | null) {
  const latest = useRef(callback);
  useInsertionEffect(() => {
    latest.current = callback;
  });
  const [stable] = useState(
    () =>
      (...args: Args) =>
        latest.current?.(...args),
  );
  return stable;
}
