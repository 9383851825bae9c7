import { type ReactNode, useDeferredValue, useLayoutEffect, useRef, useState } from "react";
import { Animated, PanResponder, Platform, StyleSheet, useWindowDimensions, View } from "react-native";
import { useAfterFirstPicture } from "@/core/hooks/useAfterFirstPicture";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { isMotionReduced } from "@/platform/reducedMotion";
import { clipped } from "@/theme/clipped";

interface NeighbourPagesProps<Id> {
  shown: Id;
  /** Its index in the list, and its neighbours there. */
  index: number;
  before?: Id;
  after?: Id;
  onTurn: (id: Id) => void;
  /** Called after a swipe where there is no neighbour. */
  onEnd: () => void;
  /** Called when a swipe begins: false prevents it. */
  mayTurn: () => boolean;
  renderPage: (id: Id, isShown: boolean) => ReactNode;
}

/** A card and its neighbours in a list. A horizontal swipe turns to one of them. */
export function NeighbourPages<Id extends string | number>({
  shown,
  index,
  before,
  after,
  onTurn,
  onEnd,
  mayTurn,
  renderPage,
}: NeighbourPagesProps<Id>) {
  const { width } = useWindowDimensions();
  const [origin] = useState(index);
  const place = index - origin;
  const rest = -place * width;
  const [strip] = useState(() => new Animated.Value(rest));
  const isTurning = useRef(false);
  const neighbourAt = (dx: number) => (dx > 0 ? before : after);

  useLayoutEffect(() => {
    isTurning.current = false;
    strip.setValue(rest);
  }, [rest, shown]);

  const canMove = useStableCallback((dx: number, dy: number, begin: number) => {
    const isSideways = Math.abs(dx) >= Math.max(SLACK, Math.abs(dy));
    if (!isSideways || begin < BACK_EDGE || isTurning.current || !mayTurn()) return false;
    if (neighbourAt(dx) !== undefined) return true;
    if (Math.abs(dx) > width * FAR) onEnd();
    return false;
  });
  const move = useStableCallback((dx: number) => {
    if (!isTurning.current) strip.setValue(rest + (neighbourAt(dx) === undefined ? 0 : dx));
  });
  const release = useStableCallback((dx: number, speed: number) => {
    if (isTurning.current) return;
    const isEnough = Math.abs(dx) > width * FAR || speed * Math.sign(dx) > FAST;
    const next = isEnough ? neighbourAt(dx) : undefined;
    isTurning.current = next !== undefined;
    Animated.timing(strip, {
      toValue: next === undefined ? rest : rest + Math.sign(dx) * width,
      duration: isMotionReduced() ? 0 : 180,
      useNativeDriver: Platform.OS !== "web",
    }).start(() => next !== undefined && onTurn(next));
  });

  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy, moveX }) => !!canMove(dx, dy, moveX - dx),
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (_, { dx }) => move(dx),
      onPanResponderRelease: (_, { dx, vx }) => release(dx, vx),
      // The phone has taken over the gesture.
      onPanResponderTerminate: () => release(0, 0),
    }),
  );

  // The neighbours render when there is time, after the card's own lower parts. A card that was visible keeps its
  // place, so that a turn doesn't render it again.
  const [isDue, setDue] = useState(false);
  useAfterFirstPicture(() => setDue(true), 300);
  const around = useDeferredValue(
    (isDue ? [before, shown, after] : []).flatMap((id, step) =>
      id === undefined ? [] : { id, place: place + step - 1 },
    ),
    [],
  );
  const neighbours = around.filter((page) => page.id !== shown && Math.abs(page.place - place) === 1);
  const pages = [...neighbours, { id: shown, place }].sort((one, other) => one.place - other.place);

  return (
    <View {...panHandlers} style={styles.frame}>
      <Animated.View style={[styles.strip, { transform: [{ translateX: strip }] }]}>
        {pages.map((page) => (
          <View
            key={page.id}
            aria-hidden={page.id !== shown}
            {...{ inert: page.id !== shown }}
            style={[styles.page, { width, left: page.place * width }]}
          >
            {renderPage(page.id, page.id === shown)}
          </View>
        ))}
      </Animated.View>
    </View>
  );
}

/** The width of the left edge that an iPhone uses for the swipe back. */
const BACK_EDGE = Platform.OS === "ios" ? 30 : 0;
/** How far a finger may move in a tap. */
const SLACK = 8;
/** A swipe turns the page from this share of the screen's width on, or from this speed in points per millisecond. */
const FAR = 0.2;
const FAST = 0.4;

const styles = StyleSheet.create({
  frame: { flex: 1, ...clipped },
  strip: { flex: 1 },
  page: { position: "absolute", top: 0, bottom: 0 },
});
