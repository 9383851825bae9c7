import { useTextScale } from "@/platform/textSize";

/** Each field is a line for its small label and, under it, one for what it holds. They grow with the phone's text size. */
export function useFieldSizes(fontSize: number) {
  const textScale = useTextScale();
  const labelHeight = Math.round(fontSize * textScale * 1.4);
  const height = Math.max(44, Math.round(fontSize * textScale * 3.2));
  /** An empty field's label stands where its text will, so far below its raised place. */
  const lowered = (height - TEXT_BOTTOM) / 2;
  return { labelHeight, height, lowered, scale: 0.76, textScale };
}

/** Between the text and the line under it. */
export const TEXT_BOTTOM = 4;
