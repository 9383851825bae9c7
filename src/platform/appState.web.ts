import { appStateChanged } from "./phone.web";

export const appState: typeof import("./appState").appState = {
  isUnseen: () => false,
  onChange: (listener) => {
    const tabChanged = () => listener(document.visibilityState === "visible" ? "active" : "background");
    document.addEventListener("visibilitychange", tabChanged);
    const stop = appStateChanged.on(listener);
    return () => {
      document.removeEventListener("visibilitychange", tabChanged);
      stop();
    };
  },
};
