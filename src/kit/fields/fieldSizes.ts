import { useTextScale } from "@/platform/textSize";

/** A field has a line for its small label and, below it, one for its value. Both grow with the phone's text size. */
export function useFieldSizes(fontSize: number) {
  const textScale = useTextScale();
  const labelHeight = Math.round(fontSize * textScale * 1.4);
  const height = Math.max(44, Math.round(fontSize * textScale * 3.2));
  /** How far an empty field's label moves down, to where the text will be. */
  const lowered = (height - TEXT_BOTTOM) / 2;
  return { labelHeight, height, lowered, scale: 0.76, textScale };
}

/** Between the text and the line under it. */
export const TEXT_BOTTOM = 4;
