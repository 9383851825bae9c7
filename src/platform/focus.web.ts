import { afterFirstPicture } from "./firstPicture";
import { keyboard } from "./keyboard";

/** Whether the last input came from the keyboard. */
let isOnKeys = false;
for (const type of ["keydown", "pointerdown"]) {
  const note = () => {
    isOnKeys = type === "keydown";
  };
  window.addEventListener(type, note, true);
}

/** A button that lost the focus by being disabled, as many are while they load. It gets the focus back once enabled. */
let resting: HTMLButtonElement | undefined;
const enabling = new MutationObserver(() => {
  if (document.activeElement === document.body) resting?.focus({ preventScroll: true });
});
const noteRest = ({ target }: Event) => {
  enabling.disconnect();
  resting = isOnKeys && target instanceof HTMLButtonElement && target.disabled ? target : undefined;
  if (resting) enabling.observe(resting, { attributeFilter: ["disabled"] });
};
window.addEventListener("blur", noteRest, true);

const focused = () => (document.activeElement === document.body ? resting : document.activeElement);

/** The element that had the focus before each open sheet or dialog. */
const trail: HTMLElement[] = [];

export const focus: typeof import("./focus").focus = {
  leave: () => {
    const element = focused();
    if (element instanceof HTMLElement) trail.push(element);
  },
  enter: (view) => {
    const element = view as unknown as HTMLElement;
    if (element.contains(document.activeElement)) return;
    // No focus ring around a mere container.
    if (element.tabIndex < 0) element.style.outline = "none";
    element.focus({ preventScroll: true });
  },
  go: (view) => (view as unknown as HTMLElement).focus(),
  resume: (view) => {
    if (!isOnKeys || document.activeElement !== document.body) return;
    const element = view as unknown as HTMLElement;
    (element.querySelector<HTMLElement>('[tabindex="0"]') ?? element).focus();
  },
  comeBack: () => {
    while (trail.length > 0 && !trail.at(-1)?.isConnected) trail.pop();
    const last = trail.at(-1);
    last?.focus({ preventScroll: true });
    // An element below another open view is inert and refuses the focus: it stays for the next call.
    if (last && document.activeElement === last) trail.pop();
  },
  cover: (view) => {
    const element = view as unknown as HTMLElement;
    const before = focused();
    // Not a text field: focusing it would open the keyboard.
    const isKept = before instanceof HTMLElement && element.contains(before) && !keyboard.isShown();
    // `inert` makes the browser restyle the whole view, so the new screen is painted first.
    const callOff = afterFirstPicture(() => {
      element.inert = true;
    });
    return () => {
      callOff();
      element.inert = false;
      if (isKept) before.focus({ preventScroll: true });
    };
  },
};
