type Phone = typeof import("./back");

/** Escape stands in for the phone's back button. */
export const onBack: Phone["onBack"] = (handler) => {
  const own = () => handler();
  handlers.unshift(own);
  return () => {
    const place = handlers.indexOf(own);
    if (place >= 0) handlers.splice(place, 1);
  };
};

export const guardBack: Phone["guardBack"] = (handler) => {
  guard = handler;
  return () => {
    guard = undefined;
  };
};

export const leaveApp: Phone["leaveApp"] = () => {};

const handlers: (() => boolean)[] = [];
let guard: (() => void) | undefined;

if (typeof window !== "undefined") {
  // Swipes between orders and pull-to-refresh must not trigger the browser's own back and reload gestures.
  document.documentElement.style.overscrollBehavior = "none";
  // In the capture phase, since text fields stop the propagation of key events.
  window.addEventListener(
    "keydown",
    (event) => {
      // An open `<dialog>` handles Escape itself.
      if (event.key !== "Escape" || event.isComposing || document.querySelector("dialog[open]")) return;
      if (guard) guard();
      else [...handlers].some((handler) => handler());
    },
    true,
  );
}
