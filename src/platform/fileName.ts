/** Names come from servers and customers: only their last part counts, so that none leads out of its folder. */
export function fileName(name: string) {
  const last =
    name
      .replace(/\p{Cc}/gu, "")
      .split(/[\\/]/)
      .at(-1) ?? "";
  if (["", ".", ".."].includes(last)) throw new Error("This is no name for a file");
  return last;
}
