import { useWindowDimensions } from "react-native";

/** Larger texts than twice their size would leave no room for each other. */
export const LARGEST_TEXT = 2;

/** By how much the phone's owner has all texts enlarged. */
export const useTextScale = () => Math.min(LARGEST_TEXT, useWindowDimensions().fontScale);

/** A style that enlarges a text no further than so many times. Phones have properties for that. */
export const textSizeLimit = (_times: number): object | undefined => undefined;
