import { Platform, type ViewStyle } from "react-native";

/** Cuts off what overflows. With "hidden" a browser still scrolls there when something outside takes the focus. */
export const clipped = { overflow: Platform.OS === "web" ? "clip" : "hidden" } as ViewStyle;
