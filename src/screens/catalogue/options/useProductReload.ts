import { useEffect, useRef } from "react";
import { useStableCallback } from "@/core/hooks/useStableCallback";

/** Loads the product's card anew when the screen closes, if something was changed meanwhile that the product shows. */
export function useProductReload(reload?: () => void) {
  const isChanged = useRef(false);
  const run = useStableCallback(reload);

  useEffect(
    () => () => {
      if (isChanged.current) run();
    },
    [run],
  );
  return {
    note: (concernsProduct: boolean) => {
      if (concernsProduct) isChanged.current = true;
    },
    /** The product is about to be loaded, or has been. */
    forget: () => {
      isChanged.current = false;
    },
  };
}
