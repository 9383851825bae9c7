import { type ReactNode, useLayoutEffect, useState, useSyncExternalStore } from "react";
import { drawToastsOn } from "@/core/notices/toast";
import { ToastUI } from "./ToastUI";
import { createToasts } from "./toasts";

interface Props {
  children: ReactNode;
  /** Nothing is shown, nor read out, while something else lies over the whole app. */
  isCovered?: boolean;
}

/** Draws what `Toast` is told to show. It stands around the overlay host, so that toasts lie above sheets. */
export function ToastProvider({ children, isCovered = false }: Props) {
  const [toasts] = useState(createToasts);
  const held = useSyncExternalStore(toasts.subscribe, toasts.read);
  useLayoutEffect(() => drawToastsOn(toasts), []);
  return (
    <>
      {children}
      <ToastUI toasts={isCovered ? [] : held} />
    </>
  );
}
