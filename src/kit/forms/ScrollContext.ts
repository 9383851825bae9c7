import { createContext } from "react";
import type { createSignal } from "@/platform/signal";

/** Sends a signal to the children of a form's scroll view whenever it scrolls. */
export const ScrollContext = createContext<ReturnType<typeof createSignal<void>> | undefined>(undefined);
