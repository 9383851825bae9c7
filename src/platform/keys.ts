/**
 * Tells the keys that are typed outside text fields, by name: "7", "Backspace". True means used. Phones tell them to text
 * fields only.
 */
export const onKey =
  (_listener: (key: string) => boolean): (() => void) =>
  () => {};
