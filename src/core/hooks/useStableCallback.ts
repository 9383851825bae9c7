import { useInsertionEffect, useRef, useState } from "react";

/** A function that stays the same for the component's whole life and calls the latest one given. */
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
