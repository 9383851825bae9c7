import { digitsOf } from "./mask";

/** Normalises a number that is typed or pasted: "1 000,50" and "1,000.50" become "1000.50". */
export function cleanNumber(text: string, mayBeNegative: boolean): string {
  const signs = text
    .replace(/[^\d.,]/g, "")
    // A repeated sign separates thousands, as in a copied "1.250.000".
    .replace(/^\d{1,3}([.,])\d{3}(\1\d{3})+$/, digitsOf);
  // With both signs, the last one is the decimal point and the others separate thousands.
  const hasThousands = /,.*\.\d+$|\..*,\d+$/.test(signs);
  const [whole = "", ...decimals] = (hasThousands ? signs.replace(/[.,](?=.*[.,])/g, "") : signs).split(/[.,]/);
  const number = decimals.length > 0 ? `${whole || "0"}.${decimals.join("")}` : whole;
  return mayBeNegative && /^\s*[-−]/.test(text) ? `-${number}` : number;
}

/** The number that a server or a user wrote; null if there is none. */
export function readNumber(value: number | string | null | undefined): number | null {
  const number = typeof value === "number" ? value : Number.parseFloat(cleanNumber(value ?? "", true));
  return Number.isNaN(number) ? null : number;
}
