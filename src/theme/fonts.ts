import type { TextStyle } from "react-native";
import { textFont } from "@/platform/textFont";

/** The two weights there are; any other would be a coarse imitation. */
export const fonts = {
  regular: { fontFamily: textFont, fontWeight: "400" },
  medium: { fontFamily: textFont, fontWeight: "500" },
} as const satisfies Record<string, TextStyle>;
