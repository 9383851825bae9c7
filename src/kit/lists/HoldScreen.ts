import { createContext } from "react";

/** Lets a list in a scrolled screen keep the screen still while a row is dragged. */
export const HoldScreen = createContext<(isHeld: boolean) => void>(() => {});
