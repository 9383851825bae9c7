import { type AccessibilityActionEvent, Platform, StyleSheet, View } from "react-native";
import { strings } from "@/texts/strings";
import { baseColors } from "@/theme/palettes";
import type { Edge } from "./cropFrame";

interface CropEdgeProps {
  edge: Edge;
  /** The edge's distance from the picture's left or top, as a share of its width or height. */
  share: number;
  onMove: (steps: -1 | 1) => void;
}

/** The handle of an edge of the crop frame, which keys and screen readers can move, too. */
export function CropEdge({ edge, share, onMove }: CropEdgeProps) {
  const value = Math.round(share * 100);
  return (
    <View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={strings.spoken.edges[edge]}
      accessibilityValue={{ min: 0, max: 100, now: value, text: `${value} %` }}
      accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
      onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
        onMove(nativeEvent.actionName === "increment" ? 1 : -1)
      }
      {...(Platform.OS === "web" && {
        tabIndex: 0,
        "aria-valuenow": value,
        onKeyDown: ({ key }: KeyboardEvent) => {
          if (["ArrowRight", "ArrowDown"].includes(key)) onMove(1);
          if (["ArrowLeft", "ArrowUp"].includes(key)) onMove(-1);
        },
      })}
      style={[styles.grip, places[edge]]}
    />
  );
}

const places = StyleSheet.create({
  left: { left: -2, top: "50%", marginTop: -16, width: 4, height: 32 },
  right: { right: -2, top: "50%", marginTop: -16, width: 4, height: 32 },
  top: { top: -2, left: "50%", marginLeft: -16, width: 32, height: 4 },
  bottom: { bottom: -2, left: "50%", marginLeft: -16, width: 32, height: 4 },
});

const styles = StyleSheet.create({
  grip: { position: "absolute", borderRadius: 2, backgroundColor: baseColors.white },
});
