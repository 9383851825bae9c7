/*
 * Renders a plain `<button>` where the props allow it and hands the rest to `FullTouchable`.
 * Children given as a function, a place inside a text, or props and states that `asksFor` reports
 * lead to the full version. Dimming bypasses React: `dim` marks the element with a data attribute
 * and a style sheet of the page reacts to it, so a press needs no render.
 */
import { type PointerEvent, use } from "react";
import { type GestureResponderEvent, StyleSheet } from "react-native";
import TextAncestorContext from "react-native-web/dist/exports/Text/TextAncestorContext";
import { asksFor, frame, resolve } from "@/platform/plain.web";
import { FullTouchable, type TouchableProps } from "./FullTouchable";

export type { TouchableProps } from "./FullTouchable";

/** The one pressable of the app: a plain button, unless it is asked for more. Each row of a fast list is one. */
export function NativeTouchable(props: TouchableProps) {
  const { children, style, onPress, accessibilityLabel, accessibilityState: state, ...rest } = props;
  // `hitSlop` and `android_ripple` are picked out to keep them from `others`: the plain button
  // does without them.
  const { disabled, tabIndex = disabled ? -1 : 0, "aria-hidden": hidden, hitSlop, android_ripple, ...others } = rest;
  const { busy, expanded, ...otherStates } = state ?? {};
  const isMore = typeof children === "function" || asksFor(others) || asksFor(otherStates);
  if (use(TextAncestorContext) || isMore) return <FullTouchable {...props} />;

  const [className, inline] = resolve([frame, disabled ? styles.disabled : styles.enabled, style]);
  return (
    <button
      type="button"
      aria-label={accessibilityLabel}
      aria-busy={busy}
      aria-expanded={expanded}
      aria-hidden={hidden}
      disabled={disabled ?? undefined}
      tabIndex={tabIndex}
      className={className}
      style={inline}
      onPointerDown={dim}
      onClick={(event) => {
        // Else a press on a button inside another pressable would press the outer one, too.
        event.stopPropagation();
        onPress?.(event as unknown as GestureResponderEvent);
      }}
    >
      {children}
    </button>
  );
}

/** Dims what is pressed, and nothing around it. Who goes on to scroll has pressed nothing. */
function dim({ currentTarget: button, target }: PointerEvent<HTMLElement>) {
  // The event bubbles, so an outer button also gets here when something pressable inside it is
  // touched; it stops at this line.
  if ((target as Element).closest("button, [tabindex]") !== button) return;
  // A scroll that cancels the pointer within 50 ms leaves the button undimmed.
  const timer = setTimeout(() => {
    button.dataset.pressed = "";
  }, 50);
  const end = () => {
    clearTimeout(timer);
    delete button.dataset.pressed;
    for (const type of ends) removeEventListener(type, end, true);
  };
  // Listening on the window while capturing also catches a release outside the button or one whose
  // propagation is stopped further down. Whichever event comes first removes both listeners.
  for (const type of ends) addEventListener(type, end, true);
}

/**
 * Browsers send "pointercancel" when they take over a touch for scrolling.
 */
const ends = ["pointerup", "pointercancel"];

const pressed = new CSSStyleSheet();
// `!important` is needed to beat an opacity in the button's inline style.
pressed.replaceSync("[data-pressed] { opacity: 0.4 !important; }");
document.adoptedStyleSheets.push(pressed);

const styles = StyleSheet.create({
  enabled: { cursor: "pointer", touchAction: "manipulation" } as object,
  disabled: { pointerEvents: "box-none" },
});
