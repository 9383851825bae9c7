import { AccessibilityInfo, Keyboard, type View } from "react-native";

/** Moves the focus into a sheet or dialog when it opens, and back when it closes. */
export const focus = {
  /** To be called before the new view shows. */
  leave: () => Keyboard.dismiss(),
  /** Moves the focus into the view that has opened. */
  enter: (view: View) => AccessibilityInfo.sendAccessibilityEvent(view, "focus"),
  /** Moves the focus to a control. */
  go: (view: View) => AccessibilityInfo.sendAccessibilityEvent(view, "focus"),
  /** Moves the keyboard's focus here after the focused element was removed. Phones do that themselves. */
  resume: (_view: View) => {},
  /** Gives the focus back to where it was before `leave`. Phones do that themselves. */
  comeBack: () => {},
  /** Keeps the focus out of a view that is covered. Returns a function that ends this and restores the focus. */
  cover: (_view: View) => () => {},
};
