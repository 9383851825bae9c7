import { traits } from "./phone.web";

/** What can be pressed lets presses through to what lies behind it, so that the page scrolls all the same. */
export const presses: typeof import("./presses").presses = {
  stop: () => {
    deafness.disabled = !traits.doubleTaps;
  },
  goOn: () => {
    deafness.disabled = true;
  },
  heed: (handler) => handler,
};

const deafness = new CSSStyleSheet({ disabled: true });
// What is inside inherits it. The layers that hold all the rest take the focus, too.
deafness.replaceSync(
  ':is([tabindex], a, input[type="checkbox"]):not([role="dialog"]) { pointer-events: none !important; }',
);
document.adoptedStyleSheets.push(deafness);
