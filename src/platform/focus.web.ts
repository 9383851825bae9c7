import { keyboard } from "./keyboard";

/** Where the focus was before each view that opened. */
const trail: HTMLElement[] = [];

export const focus: typeof import("./focus").focus = {
  leave: () => {
    if (document.activeElement instanceof HTMLElement) trail.push(document.activeElement);
  },
  enter: (view) => {
    const element = view as unknown as HTMLElement;
    if (element.contains(document.activeElement)) return;
    element.style.outline = "none";
    element.focus({ preventScroll: true });
  },
  go: (view) => (view as unknown as HTMLElement).focus(),
  comeBack: () => {
    while (trail.length > 0 && !trail.at(-1)?.isConnected) trail.pop();
    const last = trail.at(-1);
    last?.focus({ preventScroll: true });
    // What lies under another open view refuses the focus and gets it later.
    if (last && document.activeElement === last) trail.pop();
  },
  keep: (view) => {
    const focused = document.activeElement;
    // A text field would take the focus to be typed in.
    if (!(focused instanceof HTMLElement) || keyboard.isShown()) return () => {};
    return (view as unknown as HTMLElement).contains(focused) ? () => focused.focus({ preventScroll: true }) : () => {};
  },
};
