/**
 * What screen readers call a control that has others of its kind beside it: what it does, then to what. A row says all that
 * it shows, first what it is found by.
 */
export const spokenName = (...parts: (string | false | null | undefined)[]) => parts.filter(Boolean).join(", ");
