import { type ReactNode, useState } from "react";
import { Animated, View } from "react-native";
import { useSlide } from "../overlays/useSlide";

/** Slides open and closed. Its children are mounted only while they can be seen. */
export function Collapsible({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  const [height, setHeight] = useState(0);
  const [slide, isFullyOpen, isSeen] = useSlide(isOpen, { duration: 250, movesLayout: true });
  if (!isSeen) return null;

  return (
    <Animated.View style={!isFullyOpen && { overflow: "hidden", height: Animated.multiply(slide, height) }}>
      <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>{children}</View>
    </Animated.View>
  );
}
