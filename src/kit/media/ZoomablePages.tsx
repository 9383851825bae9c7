/*
 * Shows a row of pages, of which the current one can be pinched, double-tapped and dragged, while
 * swipes and arrow keys turn to its neighbours. The room is measured first, because each offset is
 * a multiple of its width. Touches then run through `grab`, `move` and `release`: a drag moves the
 * zoomed page up to its edge, and what is left over shifts the strip. The gesture's state lives in
 * a ref and the drawing in animated values, so a moving finger causes no render.
 */
import { type ReactNode, useEffect, useRef, useState } from "react";
import {
  type AccessibilityActionEvent,
  Animated,
  type NativeTouchEvent,
  PanResponder,
  Platform,
  StyleSheet,
  View,
} from "react-native";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { onKey } from "@/platform/keys";
import { isMotionReduced } from "@/platform/reducedMotion";
import { strings } from "@/texts/strings";
import { CustomText } from "../basics/CustomText";
import { middle, type Point, pan, type Size, settle, spread, UNZOOMED, type Zoom, zoomAt } from "./zoom";

interface ZoomablePagesProps {
  count: number;
  initialIndex?: number;
  /** The name of a page for screen readers. */
  name: string;
  renderPage: (page: PageToDraw) => ReactNode;
}

export interface PageToDraw {
  /**
   * The page's index, counted from 0; only the spoken and displayed text counts from 1.
   */
  place: number;
  room: Size;
  name: string;
  /** Reports the size of the page's content, which can't be dragged beyond its edges. */
  onSize: (size: Size) => void;
}

/** Pages that fill the available space and can be swiped and zoomed. */
export function ZoomablePages(props: ZoomablePagesProps) {
  const [room, setRoom] = useState<Size>();
  return (
    <View
      style={styles.fill}
      onLayout={({ nativeEvent: { layout } }) => setRoom({ width: layout.width, height: layout.height })}
    >
      {room && <Pages {...props} room={room} />}
    </View>
  );
}

/** One PanResponder handles all touches, so that swiping and zooming don't compete for a gesture. */
function Pages({ count, initialIndex = 0, name, renderPage, room }: ZoomablePagesProps & { room: Size }) {
  const [index, setIndex] = useState(initialIndex);
  /** The page that can be zoomed; the next one takes over only once it has slid in. */
  const [zoomed, setZoomed] = useState(initialIndex);
  // The strip rests at minus the index times the room's width: page 2 in a room 300 wide is at
  // -600.
  const [strip] = useState(() => new Animated.Value(-initialIndex * room.width));
  const [view] = useState(() => ({
    scale: new Animated.Value(1),
    x: new Animated.Value(0),
    y: new Animated.Value(0),
  }));
  const frame = useRef<View>(null);
  // Filled by the pages through `onSize`, by index. It is a ref, because a new size matters only
  // to the next gesture and needs no render.
  const sizes = useRef<Record<number, Size>>({});
  // `beyond` is how far the strip is dragged from its resting place, positive to the right, and
  // `start` is what it was when the touch began. `lastTap` is 0 when the last touch was a drag.
  const now = useRef({ zoom: UNZOOMED, start: 0, beyond: 0, touches: [] as Point[], hasMoved: false, lastTap: 0 });
  const middleOfRoom = useRef<Point>({ x: 0, y: 0 });

  const keepSize = useStableCallback((place: number, size: Size) => {
    sizes.current[place] = size;
  });
  // Until a page has reported its size, its content is taken to fill the room.
  const page = () => sizes.current[index] ?? room;
  const show = (zoom: Zoom) => {
    now.current.zoom = zoom;
    view.scale.setValue(zoom.scale);
    view.x.setValue(zoom.x);
    view.y.setValue(zoom.y);
  };
  const glideTo = (zoom: Zoom) => {
    // The target is recorded before the animation gets there, so a touch during the glide reckons
    // from the target.
    now.current.zoom = zoom;
    for (const name of ["scale", "x", "y"] as const) glide(view[name], zoom[name]);
  };
  const begin = (place: number) => {
    setZoomed(place);
    show(UNZOOMED);
  };
  const turn = useStableCallback((step: number) => {
    // Stops at the first and last page. A step of 0 is allowed too: it glides a strip that was
    // dragged too little back to its place.
    const next = Math.min(Math.max(index + step, 0), count - 1);
    setIndex(next);
    // The zoom is reset only after the old page has slid out, so it doesn't visibly shrink on the
    // way. Gliding back to the same page keeps its zoom.
    glide(strip, -next * room.width, () => next !== zoomed && begin(next));
  });

  const grab = useStableCallback((touches: Point[]) => {
    // A touch stops a running animation where it is.
    strip.stopAnimation((offset) => {
      // A strip caught on its way can be off its place: at -250 with page 1 in a room 300 wide,
      // the drag starts at 50 instead of 0.
      now.current.start = offset + index * room.width;
      now.current.beyond = now.current.start;
    });
    // Stopping the slide above keeps its end callback from running, so the new page has to take
    // over the zoom here.
    if (zoomed !== index) begin(index);
    frame.current?.measureInWindow((x, y) => {
      middleOfRoom.current = { x: x + room.width / 2, y: y + room.height / 2 };
    });
    Object.assign(now.current, { touches, hasMoved: false });
  });
  const move = useStableCallback((touches: Point[]) => {
    const { touches: before, zoom, beyond } = now.current;
    // Must be stored before the return below; otherwise the number of touches would differ on each
    // later move and the drag would stay stuck.
    now.current.touches = touches;
    // A finger was added or lifted: the next move is measured from here.
    if (touches.length !== before.length) return;
    const from = middle(before);
    const to = middle(touches);
    const by = { x: to.x - from.x, y: to.y - from.y };
    // Up to one point of movement in a single step still counts as a tap, since fingers tremble.
    if (Math.hypot(by.x, by.y) > 1) now.current.hasMoved = true;

    if (touches.length > 1) {
      now.current.hasMoved = true;
      const { x, y } = middleOfRoom.current;
      // Touches are in window coordinates, but `zoomAt` wants them relative to the room's centre.
      // The movement of the fingers' middle is added afterwards, so that two fingers zoom and drag
      // at once.
      const { scale, ...place } = zoomAt(zoom, { x: to.x - x, y: to.y - y }, spread(touches) / spread(before));
      show({ scale, x: place.x + by.x, y: place.y + by.y });
      return;
    }
    // `beyond` goes in again, so that dragging back first returns the strip and only then moves
    // the picture. With the picture at its edge and the strip 40 beyond it, a move of -10 leaves
    // the picture there and the strip at 30.
    const { zoom: next, rest } = pan(zoom, { x: by.x + beyond, y: by.y }, page(), room);
    show(next);
    now.current.beyond = rest;
    // Dragging to the right uncovers the previous page. Where there is none, the strip follows at
    // a third of the distance: 90 moves it by 30.
    const isAtEnd = rest > 0 ? index === 0 : index === count - 1;
    strip.setValue(-index * room.width + (isAtEnd ? rest / 3 : rest));
  });
  const release = useStableCallback((speed: number, { x, y }: Point) => {
    const { zoom, start, beyond, hasMoved, lastTap } = now.current;
    now.current.beyond = 0;
    // A drag clears the time, so that a tap right after it isn't taken for the second of a double
    // tap.
    now.current.lastTap = hasMoved ? 0 : Date.now();
    const isDoubleTap = !hasMoved && Date.now() - lastTap < 300;
    const point = { x: x - middleOfRoom.current.x, y: y - middleOfRoom.current.y };
    // A double tap brings a zoomed page back to scale 1, and enlarges any other 2.5 times around
    // the tapped point.
    const next = isDoubleTap ? zoomAt(zoom, point, zoom.scale > 1 ? 1 / zoom.scale : 2.5) : zoom;
    glideTo(settle(next, page(), room));
    // The strip itself must have moved by more than 10: a fast drag inside a zoomed picture
    // doesn't turn the page.
    const isFlick = Math.abs(speed) > 0.3 && Math.abs(beyond - start) > 10;
    if (isFlick) turn(-Math.sign(speed));
    else turn(Math.abs(beyond) > room.width / 3 ? -Math.sign(beyond) : 0);
  });

  // Created only once, so the handlers leave everything that depends on props or state to the
  // stable callbacks.
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponder: () => true,
      // Once a gesture has begun here, a surrounding scroll view can't take it over.
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: ({ nativeEvent }) => grab(pointsOf(nativeEvent.touches)),
      // Start and end also come for each further finger. Passing them to `move` renews the stored
      // touches, so the picture doesn't jump when the number of fingers changes.
      onPanResponderStart: ({ nativeEvent }) => move(pointsOf(nativeEvent.touches)),
      onPanResponderMove: ({ nativeEvent }) => move(pointsOf(nativeEvent.touches)),
      onPanResponderEnd: ({ nativeEvent }) => move(pointsOf(nativeEvent.touches)),
      onPanResponderRelease: ({ nativeEvent }, { vx }) => release(vx, { x: nativeEvent.pageX, y: nativeEvent.pageY }),
    }),
  );

  // After a rotation the old offset belongs to another width, so the strip is put on the current
  // page without an animation.
  useEffect(() => strip.setValue(-index * room.width), [room.width]);
  useEffect(
    () =>
      onKey((key) => {
        if (key !== "ArrowRight" && key !== "ArrowLeft") return false;
        turn(key === "ArrowRight" ? 1 : -1);
        return true;
      }),
    [],
  );

  const nameOf = (place: number) => strings.spoken.place({ place: place + 1, count: count });
  return (
    <View style={styles.fill}>
      <View ref={frame} {...panHandlers} style={[styles.fill, ownTouches]}>
        <Animated.View style={[styles.strip, { transform: [{ translateX: strip }] }]}>
          {[index - 1, index, index + 1].map(
            (place) =>
              place >= 0 &&
              place < count && (
                <Animated.View
                  key={place}
                  aria-hidden={place !== index}
                  style={[
                    styles.page,
                    room,
                    { left: place * room.width },
                    place === zoomed && {
                      transform: [{ translateX: view.x }, { translateY: view.y }, { scale: view.scale }],
                    },
                  ]}
                >
                  {renderPage({
                    place,
                    room,
                    name: `${name} ${nameOf(place)}`,
                    onSize: (size) => keepSize(place, size),
                  })}
                </Animated.View>
              ),
          )}
        </Animated.View>
      </View>
      {count > 1 && (
        <View
          accessible
          accessibilityRole="adjustable"
          accessibilityLabel={name}
          accessibilityValue={{ text: nameOf(index) }}
          accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
          onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
            turn(nativeEvent.actionName === "increment" ? 1 : -1)
          }
          aria-valuetext={nameOf(index)}
          aria-live="polite"
          style={styles.place}
        >
          <CustomText type="caption1" color="white">
            {nameOf(index)}
          </CustomText>
        </View>
      )}
    </View>
  );
}

/**
 * Content of 300 by 400 is laid out at 600 by 800 and drawn at half the scale, so it looks 300 by
 * 400 again.
 */
const SHARPNESS = 2;

/** The style of a page's content. Phones render it at its layout size: twice as large and scaled down, it can be zoomed. */
export const large = ({ width, height }: Size) =>
  ({
    position: "absolute",
    width: width * SHARPNESS,
    height: height * SHARPNESS,
    transform: [{ scale: 1 / SHARPNESS }],
  }) as const;

const pointsOf = (touches: NativeTouchEvent[]) => Array.from(touches, ({ pageX, pageY }) => ({ x: pageX, y: pageY }));

/**
 * `onEnd` runs only when the value has arrived: at once with reduced motion, and not at all when a
 * touch stops the spring.
 */
function glide(value: Animated.Value, toValue: number, onEnd?: () => void) {
  if (isMotionReduced()) {
    value.setValue(toValue);
    onEnd?.();
    return;
  }
  // Not the native driver: a touch that stops the animation needs the current value at once.
  Animated.spring(value, { toValue, bounciness: 0, speed: 20, useNativeDriver: false }).start(
    ({ finished }) => finished && onEnd?.(),
  );
}

/** Otherwise the browser takes swipes for scrolling or going back. */
const ownTouches = Platform.select({ web: { touchAction: "none" } as object });

const styles = StyleSheet.create({
  fill: { flex: 1, overflow: "hidden" },
  strip: { flex: 1 },
  page: { position: "absolute", top: 0 },
  place: {
    position: "absolute",
    bottom: 16,
    alignSelf: "center",
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: "rgba(0, 0, 0, 0.5)",
    pointerEvents: "none",
  },
});
