/** What screen readers call a control that has others of its kind beside it: what it does, then to what. */
export const spokenName = (...parts: (string | null | undefined)[]) => parts.filter(Boolean).join(", ");
