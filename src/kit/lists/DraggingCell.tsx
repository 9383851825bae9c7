import { type Ref, use, useEffect, useLayoutEffect, useState } from "react";
import { Animated, type View, type ViewProps } from "react-native";
import { roomFor } from "./dragging";
import { Dragging, glide, translation } from "./useDragging";

/** A list's cell that makes room for the dragged row. That one is rendered above the list meanwhile. */
export function DraggingCell({ index, style, ...props }: ViewProps & { ref?: Ref<View>; index: number }) {
  const { from, to = 0, size = 0, shift, landing, trace, isHorizontal } = use(Dragging);
  const [room] = useState(() => new Animated.Value(0));
  const isResting = from === undefined;
  const isLanding = index === landing?.place;
  const offset = isResting ? 0 : roomFor(index, from, to) * size;

  useLayoutEffect(() => {
    // After the drop the rows are in their new order, without a shift.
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
        (isLanding || !isResting) && { transform: translation(isHorizontal, isLanding ? shift : room) },
      ]}
    />
  );
}
