import { use, useLayoutEffect } from "react";
import { ListCell, type ListCellProps } from "@/platform/listCell.web";
import { roomFor } from "./dragging";
import { Dragging, slideTime } from "./useDragging";

/** The same, moved by the browser itself: animated views take a third of each frame while the list scrolls. */
export function DraggingCell({ index, ref, style, ...props }: ListCellProps & { index: number }) {
  const { from, to = 0, size = 0, landing, isHorizontal } = use(Dragging);
  const isLanding = index === landing?.place;
  const distance = isLanding ? landing.distance : 0;
  const along = (way: number) => (isHorizontal ? `translateX(${way}px)` : `translateY(${way}px)`);

  useLayoutEffect(() => {
    if (!distance) return;
    const transform = [along(distance), along(0)];
    ref.current?.animate({ transform }, { duration: slideTime(), easing: "ease-in-out" });
  }, [distance]);

  return (
    <ListCell
      {...props}
      ref={ref}
      style={{
        ...style,
        ...(isLanding && { zIndex: 1 }),
        ...(from !== undefined && {
          transform: along(roomFor(index, from, to) * size),
          // Pictures of the row above the list need a moment.
          opacity: index === from ? 0 : 1,
          transition: `transform ${slideTime()}ms ease-in-out, opacity 100ms 50ms`,
        }),
      }}
    />
  );
}
