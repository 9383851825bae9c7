import { atStart } from "./phone.web";

export const LARGEST_TEXT = 2;

export const useTextScale = () => atStart.textSize;

export const fixedTextSize: object | undefined = { textSizeAdjust: "100%" };

// Browsers heed it on phones, and where they play one.
document.documentElement.style.setProperty("text-size-adjust", `${atStart.textSize * 100}%`);
