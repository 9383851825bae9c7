import { Platform, type ViewStyle } from "react-native";

/** Cuts off what overflows. With "hidden" a browser still scrolls to what gets the focus there. */
export const clipped = { overflow: Platform.OS === "web" ? "clip" : "hidden" } as ViewStyle;
