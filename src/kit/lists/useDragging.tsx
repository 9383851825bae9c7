import type { FlashListRef } from "@shopify/flash-list";
import { createContext, type ReactNode, use, useEffect, useRef, useState } from "react";
import { Animated, PanResponder, Platform, StyleSheet, type View, type ViewProps } from "react-native";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { isMotionReduced } from "@/platform/reducedMotion";
import { colors } from "@/theme/palettes";
import { edgeStep, type Held, placeAmong, placeAt } from "./dragging";
import { HoldScreen } from "./HoldScreen";

interface Drag<Row> extends Held {
  to: number;
  size: number;
  /** The row's old distance from the list's visible edge. */
  start: number;
  /** The rows when the drag started: the list shows these until the drop. */
  rows: readonly Row[];
}

interface DraggingState extends Partial<Omit<Drag<unknown>, "rows">> {
  isHorizontal: boolean;
  /** The distance of the dragged row from its old place, or of the dropped one from its new place. */
  shift: Animated.Value;
  /** The new index of a row that was just dropped, and its distance from there. */
  landing?: { place: number; distance: number };
  /** The opacity of the dragged row's own cell. It fades out, since pictures in the copy above the list appear late. */
  trace: Animated.Value;
}

export const Dragging = createContext<DraggingState>({
  isHorizontal: false,
  shift: new Animated.Value(0),
  trace: new Animated.Value(0),
});

/** The methods of a list that dragging needs. */
export interface DraggedList {
  getLayout: (place: number) => Record<"x" | "y" | "width" | "height", number> | undefined;
  getFirstItemOffset: () => number;
  getAbsoluteLastScrollOffset: () => number;
  getWindowSize: () => Record<"width" | "height", number>;
  scrollToOffset: (to: { offset: number; animated: boolean }) => void;
}

interface DraggingOptions<Row> {
  rows: readonly Row[];
  keyOf: (row: Row, place: number) => string;
  onDrop: (from: number, to: number) => void;
  isHorizontal?: boolean;
  /** A shorter drag is ignored as a slip of the finger. */
  leastDistance?: number;
}

/**
 * Makes a list's rows draggable, also beyond the visible ones. `start` begins to drag a row, `touches` are props for
 * the view around the list.
 */
export function useDragging<Row, List extends DraggedList = FlashListRef<Row>>({
  rows,
  keyOf,
  onDrop,
  isHorizontal = false,
  leastDistance = 0,
}: DraggingOptions<Row>) {
  const list = useRef<List>(null);
  const frame = useRef<View>(null);
  const current = useRef<Drag<Row>>(undefined);
  const finger = useRef({ edge: 0, place: 0, distance: 0, firstOffset: 0, offset: 0, mayScroll: false });
  const [drag, setDrag] = useState<Drag<Row>>();
  const [landing, setLanding] = useState<DraggingState["landing"]>();
  const [shift] = useState(() => new Animated.Value(0));
  const [trace] = useState(() => new Animated.Value(1));
  const holdScreen = use(HoldScreen);

  const change = (next?: Drag<Row>) => {
    current.current = next;
    setDrag(next);
  };
  const length = isHorizontal ? "width" : "height";
  const sizeAt = (place: number) => list.current?.getLayout(place)?.[length] ?? 0;
  const startOf = (place: number) =>
    (list.current?.getLayout(place)?.[isHorizontal ? "x" : "y"] ?? 0) + (list.current?.getFirstItemOffset() ?? 0);

  const start = useStableCallback((from: number, first: number, last: number) => {
    const offset = list.current?.getAbsoluteLastScrollOffset() ?? 0;
    finger.current = { edge: 0, place: 0, distance: 0, firstOffset: offset, offset, mayScroll: false };
    frame.current?.measureInWindow((x, y) => {
      finger.current.edge = isHorizontal ? x : y;
    });
    setLanding(undefined);
    shift.setValue(0);
    change({ from, to: from, first, last, size: sizeAt(from), start: startOf(from) - offset, rows });
  });

  const follow = (now: Drag<Row>) => {
    const { distance, firstOffset, offset } = finger.current;
    const way = distance + offset - firstOffset;
    const to = Math.abs(way) < leastDistance ? now.from : placeAt(now, way, sizeAt);
    if (to !== now.to) change({ ...now, to });
  };
  const move = useStableCallback((distance: number, point: number) => {
    if (!current.current) return;
    Object.assign(finger.current, { distance, place: point - finger.current.edge });
    shift.setValue(distance);
    follow(current.current);
  });

  /** Scrolls the list while the finger is near one of its edges. The row stays under the finger. */
  const scrollAtEdge = useStableCallback((milliseconds: number) => {
    const now = current.current;
    if (!now || !list.current || !finger.current.distance) return;
    const { place, distance, offset, mayScroll } = finger.current;
    const room = list.current.getWindowSize()[length];
    const step = edgeStep(place, room, milliseconds);
    // A row that was grabbed near an edge scrolls the list only after a move towards that edge.
    finger.current.mayScroll = mayScroll || !step || Math.sign(step) * distance > SLIP;
    if (!step || !finger.current.mayScroll) return;

    const least = Math.min(startOf(now.first) - now.size, offset);
    const most = Math.max(startOf(now.last) + sizeAt(now.last) - room, offset);
    const next = Math.min(Math.max(offset + step, least, 0), most);
    if (next === offset) return;
    finger.current.offset = next;
    list.current.scrollToOffset({ offset: next, animated: false });
    follow(now);
  });

  const end = (isDropped: boolean) => {
    const now = current.current;
    if (!now) return;
    change(undefined);
    const places = isDropped && placeAmong(rows.map(keyOf), now.rows.map(keyOf), now.from, now.to);
    if (!places) return;

    const { distance, offset } = finger.current;
    const target = startOf(now.to) + (now.to > now.from ? sizeAt(now.to) - now.size : 0) - offset;
    const landing = { place: places.to, distance: now.start + distance - target };
    shift.setValue(landing.distance);
    setLanding(landing);
    onDrop(places.from, places.to);
  };
  const drop = useStableCallback(() => end(true));
  const giveUp = useStableCallback(() => end(false));
  const isDragging = useStableCallback(() => current.current !== undefined);

  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      // Until the finger moves, the row itself handles the touch.
      onMoveShouldSetPanResponderCapture: () => !!isDragging(),
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (_, { dx, dy, moveX, moveY }) => (isHorizontal ? move(dx, moveX) : move(dy, moveY)),
      onPanResponderRelease: drop,
      onPanResponderTerminate: giveUp,
    }),
  );

  const isHeld = drag !== undefined;
  useEffect(() => {
    if (!isHeld) return;
    holdScreen(true);
    trace.setValue(1);
    Animated.timing(trace, { toValue: 0, delay: 50, duration: 100, useNativeDriver: false }).start();
    const stop = everyFrame(scrollAtEdge);
    return () => {
      stop();
      holdScreen(false);
    };
  }, [isHeld]);

  useEffect(() => {
    if (landing === undefined) return;
    const slide = glide(shift, 0);
    slide.start(({ finished }) => finished && setLanding(undefined));
    return () => slide.stop();
  }, [landing]);

  // The PanResponder hears of a release only after a move.
  const ends = Platform.OS === "web" ? { onPointerUp: drop } : { onTouchEnd: drop };
  return {
    list,
    rows: drag?.rows ?? rows,
    start,
    dragging: { ...drag, isHorizontal, shift, landing, trace },
    touches: { ref: frame, ...(panHandlers as ViewProps), ...ends },
  };
}

const SLIP = 8;

/** Milliseconds in which a row slides to its place. */
const slideTime = () => (isMotionReduced() ? 0 : 150);

export const glide = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, { toValue, duration: slideTime(), useNativeDriver: false });

function everyFrame(run: (milliseconds: number) => void) {
  let before = Date.now();
  let frame = requestAnimationFrame(function next() {
    const now = Date.now();
    run(now - before);
    before = now;
    frame = requestAnimationFrame(next);
  });
  return () => cancelAnimationFrame(frame);
}

export const translation = (isHorizontal: boolean, distance: Animated.Value) =>
  isHorizontal ? [{ translateX: distance }] : [{ translateY: distance }];

/** A copy of the dragged row above the list: the list recycles the row's own cell when it scrolls far. */
export function HeldRow({ children, gap = 0 }: { children: (place: number) => ReactNode; gap?: number }) {
  const { from, start, size = 0, shift, isHorizontal } = use(Dragging);
  if (from === undefined) return null;
  return (
    <Animated.View
      aria-hidden
      style={[
        styles.held,
        isHorizontal
          ? { left: start, width: size - gap, borderRadius: 8 }
          : { top: start, height: size, left: 0, right: 0 },
        { transform: translation(isHorizontal, shift) },
      ]}
    >
      {children(from)}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  held: {
    position: "absolute",
    zIndex: 1,
    pointerEvents: "none",
    backgroundColor: colors.screenBackground,
    boxShadow: "0px 2px 8px rgba(0, 0, 0, 0.2)",
  },
});
