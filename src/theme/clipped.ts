import { Platform, type ViewStyle } from "react-native";

/** Hides what sticks out. Browsers scroll what is merely hidden, as soon as something in it takes the focus. */
export const clipped = { overflow: Platform.OS === "web" ? "clip" : "hidden" } as ViewStyle;
