import { useWindowDimensions } from "react-native";

/** Larger texts than twice their size would leave no room for each other. */
export const LARGEST_TEXT = 2;

/** By how much the phone's owner has all texts enlarged. */
export const useTextScale = () => Math.min(LARGEST_TEXT, useWindowDimensions().fontScale);

/** For texts that keep their size; phones have `allowFontScaling` for that. */
export const fixedTextSize: object | undefined = undefined;
