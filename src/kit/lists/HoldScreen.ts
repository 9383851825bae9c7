import { createContext } from "react";

/** Lets a list inside a scroll view stop that from scrolling while a row is dragged. */
export const HoldScreen = createContext<(isHeld: boolean) => void>(() => {});
