import { useEffect, useRef } from "react";

interface Scrolling {
  flashScrollIndicators: () => void;
}

/** The reference for a sheet's scroll view. Its scroll bar shows for a moment, as a sign that there is more below. */
export function useScrollBarFlash<View extends Scrolling>() {
  const view = useRef<View>(null);
  useEffect(() => {
    // Not before the sheet has slid in.
    const timer = setTimeout(() => view.current?.flashScrollIndicators(), 400);
    return () => clearTimeout(timer);
  }, []);
  return view;
}
