import dayjs from "dayjs";
import { applyMask, digitsOf } from "./mask";

/** The mask of a phone number, by how it begins and how long it is. */
export function phoneInternationalMask(value?: string | null): string {
  if (!value) return "+[000000000000000]";
  const number = value.replace(/^\+/, "");
  const rule = phoneMasks.find(([start, length]) => number.length <= length && start.test(number));
  return rule ? rule[2] : `+[${"0".repeat(40)}]`;
}

const phoneMasks: [start: RegExp, length: number, mask: string][] = [
  [/^7/, 11, "+[0] ([000]) [000]-[00]-[00]"],
  [/^8(?![1256])/, 11, "[0] ([000]) [000]-[00]-[00]"],
  [/^34/, 11, "+[00] ([00]) [000]-[00]-[00]"],
  [/^34/, 12, "+[00] ([000]) [000]-[00]-[00]"],
  [/^(380|375)/, 12, "+[000] ([00]) [000]-[00]-[00]"],
];

/** Formats a phone number to be read, and returns any other text, such as a name, unchanged. */
export const readablePhone = (text: string) =>
  /^\+?\d+$/.test(text) ? applyMask(phoneInternationalMask(text), text) : text;

/**
 * How a phone number is stored. A domestic 8 becomes +7, but not that of an Asian country's code, such as 86: no Russian or
 * Kazakh number goes on with 1, 2, 5 or 6, or has more digits.
 */
export function phoneInternationalFormat(value?: string | null): string {
  if (!value) return "";
  const number = value.replace(/^\+/, "");
  return /^8[^1256]\d{0,9}$/.test(digitsOf(number)) ? `+7${number.slice(1)}` : `+${number}`;
}

export const dateMask = () => "[00].[00].[0000]";

/** Whether a text in the form of `dateMask` is a day that exists. */
export const isDay = (text: string) => dayjs(text.split(".").reverse().join("-")).format("DD.MM.YYYY") === text;

/** Formats the digits of a date as it is stored: "01022030" becomes "01.02.2030". */
export function dateFormat(value?: string | null): string {
  return value ? `${value.slice(0, 2)}.${value.slice(2, 4)}.${value.slice(4)}` : "";
}

/** The code of an authenticator app. */
export const twoFactorCodeMask = () => "[000] [000]";
