/**
 * Names come from servers and customers: only their last part counts, so that none leads out of its folder. An iPhone's
 * viewer would take a question mark for the end of the address, and phones refuse names of more than 127 Cyrillic letters.
 */
export function fileName(name: string) {
  const last =
    name
      .replace(/[\p{Cc}?]/gu, "")
      .split(/[\\/]/)
      .at(-1) ?? "";
  if (["", ".", ".."].includes(last)) throw new Error("This is no name for a file");
  return last.slice(-100);
}
