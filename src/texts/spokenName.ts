/**
 * Joins the parts of a label for screen readers. For a button that has others like it: the action, then the object. For
 * a row: all that it shows, beginning with what users look for.
 */
export const spokenName = (...parts: (string | false | null | undefined)[]) => parts.filter(Boolean).join(", ");
