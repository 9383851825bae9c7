import { useWindowDimensions } from "react-native";

/** The layout has room for texts of up to twice their size. */
export const LARGEST_TEXT = 2;

/** The text size set on the phone, as a factor. */
export const useTextScale = () => Math.min(LARGEST_TEXT, useWindowDimensions().fontScale);

/** A style that limits how much a text is enlarged. Phones use the prop `maxFontSizeMultiplier` instead. */
export const textSizeLimit = (_times: number): object | undefined => undefined;
