import { createContext } from "react";
import type { View } from "react-native";

export type Measurable = Pick<View, "measureInWindow">;

/** Tells the form's scroll view about an error, so that it can scroll there. Returns what to call when that is gone. */
export const RevealContext = createContext<(error: Measurable, isNew: boolean) => (() => void) | undefined>(
  () => undefined,
);
