/** Computers have no on-screen keyboard: it counts as shown while a text field has the focus. */
export const keyboard: typeof import("./keyboard").keyboard = {
  hide: () => {
    if (keyboard.isShown() && document.activeElement instanceof HTMLElement) document.activeElement.blur();
  },
  isShown: () => takesText(document.activeElement),
  onChange: (listener) => {
    const shown = ({ target }: FocusEvent) => takesText(target) && listener(true, Infinity);
    // Not if the focus moves on to the next text field.
    const hidden = ({ target, relatedTarget }: FocusEvent) =>
      takesText(target) && !takesText(relatedTarget) && listener(false, Infinity);
    document.addEventListener("focusin", shown);
    document.addEventListener("focusout", hidden);
    return () => {
      document.removeEventListener("focusin", shown);
      document.removeEventListener("focusout", hidden);
    };
  },
};

const takesText = (target: EventTarget | null) =>
  target instanceof HTMLElement &&
  target.matches(
    "textarea, [contenteditable=true], input:not([type=checkbox], [type=radio], [type=range], [type=file])",
  );
