/**
 * Listens to key presses by name ("7", "Backspace"), for screens without a text field. The listener returns true for a key
 * that it handled. Phones send key presses to text fields only.
 */
export const onKey =
  (_listener: (key: string) => boolean): (() => void) =>
  () => {};
