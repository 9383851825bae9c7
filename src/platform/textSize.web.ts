import { atStart } from "./phone.web";

const { textSize } = atStart;

export const LARGEST_TEXT = 2;

export const useTextScale = () => textSize;

export const textSizeLimit = (times: number): object | undefined =>
  textSize > times ? { textSizeAdjust: `${times * 100}%` } : undefined;

// Browsers heed it on phones, and where they play one.
document.documentElement.style.setProperty("text-size-adjust", `${textSize * 100}%`);
