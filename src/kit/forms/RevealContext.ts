import { createContext } from "react";
import type { View } from "react-native";

export type Measurable = Pick<View, "measureInWindow">;

/** For an error to show itself, at once where it is new. Gives back what to call when it goes. */
export const RevealContext = createContext<(error: Measurable, isNew: boolean) => (() => void) | undefined>(
  () => undefined,
);
