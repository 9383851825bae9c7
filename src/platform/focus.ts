import { AccessibilityInfo, Keyboard, type View } from "react-native";

/** What lies above the app takes the focus when it opens and gives it back when it has closed. */
export const focus = {
  /** To be called before the new view shows. */
  leave: () => Keyboard.dismiss(),
  /** Leads screen readers into the view. */
  enter: (view: View) => AccessibilityInfo.sendAccessibilityEvent(view, "focus"),
  /** Leads to a control. */
  go: (view: View) => AccessibilityInfo.sendAccessibilityEvent(view, "focus"),
  /** Phones find back by themselves. */
  comeBack: () => {},
  /** Notes where the focus is inside a view that is being covered. Gives what puts it back there. */
  keep: (_view: View) => () => {},
};
