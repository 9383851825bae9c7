import { createContext } from "react";
import type { createSignal } from "@/platform/signal";

/** Tells what lies in a scrolled form whenever it has moved. */
export const ScrollContext = createContext<ReturnType<typeof createSignal<void>> | undefined>(undefined);
