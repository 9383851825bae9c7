import { atStart } from "./phone.web";

const { textSize } = atStart;

export const LARGEST_TEXT = 2;

export const useTextScale = () => textSize;

export const textSizeLimit = (times: number): object | undefined =>
  textSize > times ? { textSizeAdjust: `${times * 100}%` } : undefined;

// Works on phones and in device emulation only.
document.documentElement.style.setProperty("text-size-adjust", `${textSize * 100}%`);
