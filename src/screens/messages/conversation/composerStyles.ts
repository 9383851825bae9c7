/*
 * Gives the buttons of the message composers one common size.
 */
import { StyleSheet } from "react-native";

export const composerStyles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});
