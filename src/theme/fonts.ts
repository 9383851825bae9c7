import type { TextStyle } from "react-native";
import { textFont } from "@/platform/textFont";

/** The font has only these two weights; phones would imitate any other badly. */
export const fonts = {
  regular: { fontFamily: textFont, fontWeight: "400" },
  medium: { fontFamily: textFont, fontWeight: "500" },
} as const satisfies Record<string, TextStyle>;
