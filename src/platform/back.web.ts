/** Escape is the browser's back button. */
export const onBack: typeof import("./back").onBack = (handler) => {
  const own = () => handler();
  handlers.unshift(own);
  return () => {
    const place = handlers.indexOf(own);
    if (place >= 0) handlers.splice(place, 1);
  };
};

const handlers: (() => boolean)[] = [];

if (typeof window !== "undefined") {
  // On the way down: text fields keep their keys to themselves.
  window.addEventListener(
    "keydown",
    (event) => {
      // An open dialog takes Escape for itself.
      if (event.key !== "Escape" || event.isComposing || document.querySelector("dialog[open]")) return;
      [...handlers].some((handler) => handler());
    },
    true,
  );
}
