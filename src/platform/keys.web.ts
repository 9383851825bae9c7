export const onKey: typeof import("./keys").onKey = (listener) => {
  const hear = ({ key, ctrlKey, metaKey, altKey }: KeyboardEvent) => {
    if (ctrlKey || metaKey || altKey || document.querySelector("dialog[open]")) return;
    listener(key);
  };
  window.addEventListener("keydown", hear);
  return () => window.removeEventListener("keydown", hear);
};
