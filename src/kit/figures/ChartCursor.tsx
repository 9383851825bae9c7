import { useRef, useState } from "react";
import { PanResponder, Platform, StyleSheet, View } from "react-native";
import Svg, { Line } from "react-native-svg";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { colors } from "@/theme/palettes";
import type { ChartLayout } from "./chartLayout";

interface ChartCursorProps {
  layout: ChartLayout;
  /** Of the marked point. */
  index: number;
  onMove: (index: number) => void;
}

/** The dots on the marked points, and the line that follows the finger and marks others. */
export function ChartCursor({ layout: { plot, dotsAt, indexAt }, index, onMove }: ChartCursorProps) {
  const [cursor, setCursor] = useState<number>();
  const start = useRef(0);

  const follow = useStableCallback((x: number) => {
    setCursor(Math.max(plot.left, Math.min(plot.right, x)));
    onMove(indexAt(x));
  });
  const begin = useStableCallback((x: number) => {
    start.current = x;
    follow(x);
  });
  const moveOn = useStableCallback((distance: number) => follow(start.current + distance));
  const leave = () => setCursor(undefined);

  // Only horizontal moves: vertical ones scroll the screen.
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > Math.abs(dy),
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: ({ nativeEvent }) => begin(nativeEvent.locationX),
      onPanResponderMove: (_, { dx }) => moveOn(dx),
      onPanResponderRelease: leave,
      onPanResponderTerminate: leave,
    }),
  );

  return (
    <View style={[StyleSheet.absoluteFill, scrollsUpAndDown]} {...panHandlers}>
      {cursor !== undefined && (
        <View style={[styles.cursor, { transform: [{ translateX: cursor }] }]}>
          <Svg width={1} height="100%">
            <Line y1={plot.top} y2={plot.bottom} stroke={colors.gray_4} strokeWidth={2} strokeDasharray="3, 2" />
          </Svg>
        </View>
      )}
      {dotsAt(index).map(({ x, y, color }, place) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: lines stay in their places
          key={place}
          style={[styles.dot, { backgroundColor: colors[color], transform: [{ translateX: x }, { translateY: y }] }]}
        />
      ))}
      <View
        testID="chartTouches"
        style={StyleSheet.absoluteFill}
        onStartShouldSetResponder={() => true}
        onResponderRelease={({ nativeEvent }) => onMove(indexAt(nativeEvent.locationX))}
      />
    </View>
  );
}

const scrollsUpAndDown = Platform.select({ web: { touchAction: "pan-y" } as object });

const DOT = 8;

const styles = StyleSheet.create({
  cursor: { position: "absolute", left: 0, top: 0, bottom: 0 },
  dot: {
    position: "absolute",
    left: -DOT / 2,
    top: -DOT / 2,
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
  },
});
