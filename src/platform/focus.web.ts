import { afterFirstPicture } from "./firstPicture";
import { keyboard } from "./keyboard";

/** Whether the newest press came from the keyboard. */
let isOnKeys = false;
for (const type of ["keydown", "pointerdown"]) {
  const note = () => {
    isOnKeys = type === "keydown";
  };
  window.addEventListener(type, note, true);
}

/** The button that lost the focus because it was disabled, as many are while they load. Keys go on from there. */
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

/** Where the focus was before each view that opened. */
const trail: HTMLElement[] = [];

export const focus: typeof import("./focus").focus = {
  leave: () => {
    const element = focused();
    if (element instanceof HTMLElement) trail.push(element);
  },
  enter: (view) => {
    const element = view as unknown as HTMLElement;
    if (element.contains(document.activeElement)) return;
    // What only holds others would be framed as a whole.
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
    // What lies under another open view refuses the focus and gets it later.
    if (last && document.activeElement === last) trail.pop();
  },
  cover: (view) => {
    const element = view as unknown as HTMLElement;
    const before = focused();
    // A text field would take the focus to be typed in.
    const isKept = before instanceof HTMLElement && element.contains(before) && !keyboard.isShown();
    // It costs a look at all that is in the view: the new picture comes first.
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
