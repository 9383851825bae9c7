import { type AccessibilityActionEvent, AccessibilityInfo, Platform } from "react-native";
import { strings } from "@/texts/strings";

interface MovableRow {
  /** The row's index among the places that it can move to. */
  index: number;
  count: number;
  isHorizontal: boolean;
  move: (step: -1 | 1) => void;
}

/** Props that make a row movable by a screen reader's actions, and in the browser by Alt and an arrow key. */
export function movable({ index, count, isHorizontal, move }: MovableRow) {
  const { moveUp, moveDown, moveLeft, moveRight } = strings.spoken;
  const steps = [
    { name: "back", label: isHorizontal ? moveLeft : moveUp, key: isHorizontal ? "ArrowLeft" : "ArrowUp", step: -1 },
    { name: "on", label: isHorizontal ? moveRight : moveDown, key: isHorizontal ? "ArrowRight" : "ArrowDown", step: 1 },
  ] as const;
  const possible = steps.filter(({ step }) => index + step >= 0 && index + step < count);

  if (Platform.OS === "web") {
    return {
      "aria-keyshortcuts": possible.map(({ key }) => `Alt+${key}`).join(" "),
      onKeyDown: (event: KeyboardEvent) => {
        const wanted = event.altKey && possible.find(({ key }) => key === event.key);
        if (!wanted) return;
        event.preventDefault();
        move(wanted.step);
        const row = event.currentTarget as HTMLElement;
        requestAnimationFrame(() => row.scrollIntoView({ block: "nearest", inline: "nearest" }));
      },
    };
  }
  return {
    accessibilityActions: possible.map(({ name, label }) => ({ name, label })),
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) => {
      const wanted = possible.find(({ name }) => name === nativeEvent.actionName);
      if (!wanted) return;
      move(wanted.step);
      AccessibilityInfo.announceForAccessibility(strings.spoken.place({ place: index + wanted.step + 1, count }));
    },
  };
}
