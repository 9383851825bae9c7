/** Only the newest listener is called: the screens of the others are covered. */
export const onKey: typeof import("./keys").onKey = (listener) => {
  listeners.push(listener);
  return () => {
    listeners.splice(listeners.lastIndexOf(listener), 1);
  };
};

const listeners: ((key: string) => boolean)[] = [];

if (typeof window !== "undefined") {
  window.addEventListener("keydown", (event) => {
    if (event.ctrlKey || event.metaKey || event.altKey || document.querySelector("dialog[open]")) return;
    // Otherwise the last digit of a code would be typed into the field that gets the focus back.
    if (listeners.at(-1)?.(event.key)) event.preventDefault();
  });
}
