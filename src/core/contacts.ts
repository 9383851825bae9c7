import { openUrl } from "@/platform/links";

// Clients type their own phone and e-mail: whatever they typed, these URLs open only the dialler or an e-mail.

/** Only the digits and a leading plus: blanks and brackets stop some diallers. */
export const phoneUrl = (phone: string) => `tel:${phone.trim().startsWith("+") ? "+" : ""}${phone.replace(/\D/g, "")}`;

export const mailUrl = (email: string) => `mailto:${encodeURIComponent(email.trim()).replace("%40", "@")}`;

/** Tablets may have no dialler. */
export const callPhone = (phone: string) => openUrl(phoneUrl(phone)).catch(() => undefined);

export const writeMail = (email: string) => openUrl(mailUrl(email)).catch(() => undefined);
