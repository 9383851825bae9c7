import { processColor } from "react-native";
import { colors } from "./palettes";

/** The text colour on a background that comes from the server: white where that is readable, else dark. */
export const inkOn = (background: string) => (isReadable(colors.white, background) ? colors.white : colors.text);

/** Whether a short text is readable: a contrast of 3 to 1, rounded to one decimal place. */
export const isReadable = (text: string, background: string) => Math.round(contrast(text, background) * 10) >= 30;

/** The contrast ratio, from 1 for the same brightness to 21 for black on white. */
export function contrast(one: string, other: string): number {
  const [lighter = 0, darker = 0] = [brightness(one), brightness(other)].sort((a, b) => b - a);
  return (lighter + 0.05) / (darker + 0.05);
}

function brightness(color: string): number {
  const value = Number(processColor(color) ?? 0);
  const [red = 0, green = 0, blue = 0] = [16, 8, 0].map((shift) => {
    const part = ((value >>> shift) & 255) / 255;
    return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}
