type Phone = typeof import("./back");

/** Escape is the browser's back button. */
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
  // A swipe turns to the next order, and a pull loads a list: neither may take the browser away from the app.
  document.documentElement.style.overscrollBehavior = "none";
  // On the way down: text fields keep their keys to themselves.
  window.addEventListener(
    "keydown",
    (event) => {
      // An open dialog takes Escape for itself.
      if (event.key !== "Escape" || event.isComposing || document.querySelector("dialog[open]")) return;
      if (guard) guard();
      else [...handlers].some((handler) => handler());
    },
    true,
  );
}
