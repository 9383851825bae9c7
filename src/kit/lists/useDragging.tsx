import type { FlashListRef } from "@shopify/flash-list";
import { createContext, use, useEffect, useLayoutEffect, useRef, useState } from "react";
import { Animated, PanResponder, Platform, StyleSheet, type ViewProps } from "react-native";
import { useStableCallback } from "@/core/hooks/useStableCallback";

interface Drag {
  from: number;
  to: number;
  /** The places it may go to. */
  first: number;
  last: number;
  height: number;
}

interface DraggingState extends Partial<Drag> {
  /** How far the finger has moved. */
  shift: Animated.Value;
}

export const Dragging = createContext<DraggingState>({ shift: new Animated.Value(0) });

/** Lets a list's rows be dragged: `start` for the row that is held, `touches` for the view around the list. */
export function useDragging<Row>(onDrop: (from: number, to: number) => void) {
  const ref = useRef<FlashListRef<Row>>(null);
  const current = useRef<Drag>(undefined);
  const [drag, setDrag] = useState<Drag>();
  const [shift] = useState(() => new Animated.Value(0));

  const change = (next?: Drag) => {
    current.current = next;
    setDrag(next);
  };
  const heightAt = (place: number) => ref.current?.getLayout(place)?.height ?? 0;

  const start = useStableCallback((from: number, first: number, last: number) => {
    shift.setValue(0);
    change({ from, to: from, first, last, height: heightAt(from) });
  });
  const follow = useStableCallback((distance: number) => {
    const now = current.current;
    if (!now) return;
    shift.setValue(distance);
    const to = Math.abs(distance) < LEAST_DISTANCE ? now.from : placeAt(now, distance, heightAt);
    if (to !== now.to) change({ ...now, to });
  });
  const drop = useStableCallback(() => {
    const now = current.current;
    if (!now) return;
    change(undefined);
    onDrop(now.from, now.to);
  });
  const giveUp = useStableCallback(() => change(undefined));
  const isDragging = useStableCallback(() => current.current !== undefined);

  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      // The row itself has the touch until the finger moves.
      onMoveShouldSetPanResponderCapture: () => !!isDragging(),
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (_, { dy }) => follow(dy),
      onPanResponderRelease: drop,
      onPanResponderTerminate: giveUp,
    }),
  );

  // Without a move no one else hears of the end.
  const ends = Platform.OS === "web" ? { onPointerUp: drop } : { onTouchEnd: drop };
  return { ref, dragging: { ...drag, shift }, start, touches: { ...panHandlers, ...ends } as ViewProps };
}

/** A shorter way is a slip of the finger. */
const LEAST_DISTANCE = 50;

/** The row takes the place of each neighbour that it covers by half. */
function placeAt({ from, first, last }: Drag, distance: number, heightAt: (place: number) => number): number {
  const step = Math.sign(distance);
  let left = Math.abs(distance);
  let place = from;
  while (place + step >= first && place + step <= last && left > heightAt(place + step) / 2) {
    place += step;
    left -= heightAt(place);
  }
  return place;
}

/** The list's cell: the dragged one follows the finger, the others make room. */
export function DraggingCell({ index, style, ...props }: ViewProps & { index: number }) {
  const { from, to = 0, height = 0, shift } = use(Dragging);
  const [room] = useState(() => new Animated.Value(0));
  const isResting = from === undefined;
  const offset = isResting ? 0 : roomFor(index, from, to) * height;

  useLayoutEffect(() => {
    // Dropped, the rows are in their new order already.
    if (isResting) room.setValue(0);
  }, [isResting]);
  useEffect(() => {
    if (isResting) return;
    const slide = Animated.timing(room, { toValue: offset, duration: 150, useNativeDriver: false });
    slide.start();
    return () => slide.stop();
  }, [isResting, offset]);

  const isDragged = index === from;
  return (
    <Animated.View
      {...props}
      style={[
        style,
        isDragged && styles.dragged,
        !isResting && { transform: [{ translateY: isDragged ? shift : room }] },
      ]}
    />
  );
}

function roomFor(index: number, from: number, to: number): -1 | 0 | 1 {
  if (index > from && index <= to) return -1;
  if (index < from && index >= to) return 1;
  return 0;
}

const styles = StyleSheet.create({
  dragged: { zIndex: 1, boxShadow: "0px 2px 8px rgba(0, 0, 0, 0.2)" },
});
