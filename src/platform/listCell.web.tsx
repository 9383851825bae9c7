import { type CSSProperties, type ReactNode, type RefObject, useLayoutEffect } from "react";

export interface ListCellProps {
  ref: RefObject<HTMLDivElement | null>;
  style: CSSProperties;
  /** Hears of each new size. */
  onLayout: (event: { nativeEvent: { layout: { width: number; height: number } } }) => void;
  children?: ReactNode;
}

/** A plain element: in a fast scroll rows change places all the time, and the browser build's own views are slow at that. */
export function ListCell({ ref, style, onLayout, children }: ListCellProps) {
  useLayoutEffect(() => {
    if (ref.current) listeners.set(ref.current, onLayout);
  }, [ref, onLayout]);
  useLayoutEffect(() => {
    const cell = ref.current;
    if (!cell) return;
    sizes.observe(cell);
    return () => sizes.unobserve(cell);
  }, [ref]);

  return (
    <div ref={ref} style={{ display: "flex", ...style }}>
      {children}
    </div>
  );
}

const listeners = new WeakMap<Element, ListCellProps["onLayout"]>();

/** Tells the sizes that the browser knows anyway. Asking for them would have it lay out the page once more. */
const sizes = new ResizeObserver((entries) => {
  for (const { target, borderBoxSize } of entries) {
    for (const { inlineSize: width, blockSize: height } of borderBoxSize) {
      listeners.get(target)?.({ nativeEvent: { layout: { width, height } } });
    }
  }
});
