import { type ReactNode, useLayoutEffect, useState, useSyncExternalStore } from "react";
import { drawToastsOn } from "@/core/notices/toast";
import { ToastUI } from "./ToastUI";
import { createToasts } from "./toasts";

interface Props {
  children: ReactNode;
  /** Something else covers the whole app: no toast is shown or read out. */
  isCovered?: boolean;
}

/** Renders the toasts of `Toast`. It wraps the overlay host, so that toasts appear above sheets. */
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
