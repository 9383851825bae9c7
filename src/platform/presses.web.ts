import { keyboard } from "./keyboard.web";
import { traits } from "./phone.web";

/** The elements that ignore presses now. One attribute on the whole page would make the browser restyle all of it. */
const blocked = new Set<HTMLElement>();

/** Uses `pointer-events: none` on all that can be pressed, which leaves scrolling as it is. */
export const presses: typeof import("./presses").presses = {
  stop: (view) => {
    if (!traits.doubleTaps) return;
    const element = (view as unknown as HTMLElement | null | undefined) ?? document.body;
    element.dataset.blocked = "";
    blocked.add(element);
  },
  goOn: () => {
    for (const element of blocked) delete element.dataset.blocked;
    blocked.clear();
  },
  heed: (handler) => handler,
};

const style = new CSSStyleSheet();
// Children inherit it. Dialogs are excepted: they have a tabindex, but hold everything else.
style.replaceSync(
  '[data-blocked] :is([tabindex], a, input[type="checkbox"]):not([role="dialog"]) { pointer-events: none !important; }',
);
document.adoptedStyleSheets.push(style);

/** Where the last pointerdown was. */
let start = { clientX: 0, clientY: 0 };
window.addEventListener(
  "pointerdown",
  (event) => {
    start = event;
  },
  true,
);
// Releasing the mouse after a drag isn't a click, as on phones. Clicks by keys have `detail` 0.
window.addEventListener(
  "click",
  (event) => {
    const way = Math.hypot(event.clientX - start.clientX, event.clientY - start.clientY);
    if (event.detail > 0 && way > SLACK && !(event.target instanceof HTMLInputElement)) event.stopPropagation();
  },
  true,
);

// A click leaves a caret in some texts. Once that text is hidden, browsers search the whole page for the caret in each
// frame, so it is removed.
window.addEventListener(
  "click",
  ({ target }) => {
    const selection = getSelection();
    const isPressed = target instanceof Element && target.closest('[tabindex="0"], a, button');
    if (isPressed && selection?.type === "Caret" && !keyboard.isShown()) selection.removeAllRanges();
  },
  true,
);

/** How many pixels a pointer may move during a click. */
const SLACK = 8;
