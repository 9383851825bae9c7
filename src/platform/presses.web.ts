import { keyboard } from "./keyboard.web";
import { traits } from "./phone.web";

/** The views that are deaf. Marking the whole page would have the browser style all of it anew. */
const deaf = new Set<HTMLElement>();

/** What can be pressed lets presses through to what lies behind it, so that the page scrolls all the same. */
export const presses: typeof import("./presses").presses = {
  stop: (view) => {
    if (!traits.doubleTaps) return;
    const element = (view as unknown as HTMLElement | null | undefined) ?? document.body;
    element.dataset.deaf = "";
    deaf.add(element);
  },
  goOn: () => {
    for (const element of deaf) delete element.dataset.deaf;
    deaf.clear();
  },
  heed: (handler) => handler,
};

const style = new CSSStyleSheet();
// What is inside inherits it. The layers that hold all the rest take the focus, too.
style.replaceSync(
  '[data-deaf] :is([tabindex], a, input[type="checkbox"]):not([role="dialog"]) { pointer-events: none !important; }',
);
document.adoptedStyleSheets.push(style);

/** Where the newest press began. */
let start = { clientX: 0, clientY: 0 };
window.addEventListener(
  "pointerdown",
  (event) => {
    start = event;
  },
  true,
);
// A mouse that has moved a page presses nothing where it lets go, just as a finger. Keys click without a place.
window.addEventListener(
  "click",
  (event) => {
    const way = Math.hypot(event.clientX - start.clientX, event.clientY - start.clientY);
    if (event.detail > 0 && way > SLACK && !(event.target instanceof HTMLInputElement)) event.stopPropagation();
  },
  true,
);

// A press leaves a caret in some texts. Once they are out of sight, browsers search the whole page for its place in
// each frame.
window.addEventListener(
  "click",
  ({ target }) => {
    const selection = getSelection();
    const isPressed = target instanceof Element && target.closest('[tabindex="0"], a, button');
    if (isPressed && selection?.type === "Caret" && !keyboard.isShown()) selection.removeAllRanges();
  },
  true,
);

/** How far a hand strays in a press. */
const SLACK = 8;
