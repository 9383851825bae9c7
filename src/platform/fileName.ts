/**
 * Makes a safe file name of one that a server or a customer gave. Only the last path segment stays, so that none leads out
 * of its folder. An iPhone's viewer reads "?" as the start of a query, and phones refuse more than 127 Cyrillic letters.
 */
export function fileName(name: string) {
  const last =
    name
      .replace(/[\p{Cc}?]/gu, "")
      .split(/[\\/]/)
      .at(-1) ?? "";
  if (["", ".", ".."].includes(last)) throw new Error("The text isn't a file name");
  return last.slice(-100);
}
