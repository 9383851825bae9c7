import { openUrl } from "@/platform/links";

// What buyers typed as their phone or mail address must open nothing else.

/** Without the blanks and brackets that stop a dialler. */
export const phoneUrl = (phone: string) => `tel:${phone.trim().startsWith("+") ? "+" : ""}${phone.replace(/\D/g, "")}`;

export const mailUrl = (email: string) => `mailto:${encodeURIComponent(email.trim()).replace("%40", "@")}`;

/** On a tablet there may be nothing to call with. */
export const callPhone = (phone: string) => openUrl(phoneUrl(phone)).catch(() => undefined);

export const writeMail = (email: string) => openUrl(mailUrl(email)).catch(() => undefined);

/**
 * What to search for in place of a text that is a phone number, or half of one: the digits alone, as they are stored. Ten
 * of them name a phone, whether it was written down with 8, with +7 or with neither.
 */
export function searchedPhone(text: string) {
  const digits = text.replace(/\D/g, "");
  if (digits.length < 4 || !/^[\d\s+()-]*$/.test(text)) return text;
  return digits.length === 11 ? digits.replace(/^[78]/, "") : digits;
}
