/** What is typed or pasted into a field for a number, as a number is written: "1 000,50" as "1000.50". */
export function cleanNumber(text: string, mayBeNegative: boolean): string {
  const [whole = "", ...decimals] = text.replace(/[^\d.,]/g, "").split(/[.,]/);
  const number = decimals.length > 0 ? `${whole || "0"}.${decimals.join("")}` : whole;
  return mayBeNegative && /^\s*[-−]/.test(text) ? `-${number}` : number;
}

/** The number that a server or a user wrote; null if there is none. */
export function readNumber(value: number | string | null | undefined): number | null {
  const number = typeof value === "number" ? value : Number.parseFloat(cleanNumber(value ?? "", true));
  return Number.isNaN(number) ? null : number;
}
