import { AccessibilityInfo, Keyboard, type View } from "react-native";

/** What lies above the app takes the focus when it opens and gives it back when it has closed. */
export const focus = {
  /** To be called before the new view shows. */
  leave: () => Keyboard.dismiss(),
  /** Leads screen readers into the view. */
  enter: (view: View) => AccessibilityInfo.sendAccessibilityEvent(view, "focus"),
  /** Leads to a control. */
  go: (view: View) => AccessibilityInfo.sendAccessibilityEvent(view, "focus"),
  /** What had the focus is gone: keys go on from here. Phones do so by themselves. */
  resume: (_view: View) => {},
  /** Phones find back by themselves. */
  comeBack: () => {},
  /** Keeps the focus out of a view that something covers now. Gives what lets it in again, to where it was. */
  cover: (_view: View) => () => {},
};
