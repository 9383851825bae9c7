import { type Ref, use, useEffect, useLayoutEffect, useState } from "react";
import { Animated, type View, type ViewProps } from "react-native";
import { roomFor } from "./dragging";
import { along, Dragging, glide } from "./useDragging";

/** The list's cell: others make room for the held one, which is drawn above the list meanwhile. */
export function DraggingCell({ index, style, ...props }: ViewProps & { ref?: Ref<View>; index: number }) {
  const { from, to = 0, size = 0, shift, landing, trace, isHorizontal } = use(Dragging);
  const [room] = useState(() => new Animated.Value(0));
  const isResting = from === undefined;
  const isLanding = index === landing?.place;
  const offset = isResting ? 0 : roomFor(index, from, to) * size;

  useLayoutEffect(() => {
    // Dropped, the rows are in their new order already.
    if (isResting) room.setValue(0);
  }, [isResting]);
  useEffect(() => {
    if (isResting) return;
    const slide = glide(room, offset);
    slide.start();
    return () => slide.stop();
  }, [isResting, offset]);

  return (
    <Animated.View
      {...props}
      style={[
        style,
        isLanding && { zIndex: 1 },
        index === from && { opacity: trace },
        (isLanding || !isResting) && { transform: along(isHorizontal, isLanding ? shift : room) },
      ]}
    />
  );
}
