import { openUrl } from "@/platform/links";

// What buyers typed as their phone or mail address must open nothing else.

/** Without the blanks and brackets that stop a dialler. */
export const phoneUrl = (phone: string) => `tel:${phone.trim().startsWith("+") ? "+" : ""}${phone.replace(/\D/g, "")}`;

export const mailUrl = (email: string) => `mailto:${encodeURIComponent(email.trim()).replace("%40", "@")}`;

/** On a tablet there may be nothing to call with. */
export const callPhone = (phone: string) => openUrl(phoneUrl(phone)).catch(() => undefined);

export const writeMail = (email: string) => openUrl(mailUrl(email)).catch(() => undefined);
