import { Platform } from "react-native";
import { useTextScale } from "@/platform/textSize";

/** The font size for a page in a web view. Android applies the phone's text size there by itself, iPhones don't. */
export function useWebTextSize(size: number): number {
  const scale = useTextScale();
  return Platform.OS === "android" ? size : size * scale;
}
