import type { Context } from "hono";

/** The page for `page` and `per_page` in the query; empty after the last one. */
export function pageOf<T>(context: Context, records: T[], usualSize = 20): T[] {
  const page = Math.max(1, Number(context.req.query("page") ?? 1));
  const size = Number(context.req.query("per_page") ?? usualSize);
  return records.slice((page - 1) * size, page * size);
}

/** The values of an array in the query, sent as `key[]=a&key[]=b`. */
export const listIn = (context: Context, key: string) => context.req.queries(`${key}[]`) ?? [];

/** The records whose texts together contain all words of `q`, or whose phone contains its digits; without `q` all records. */
export function found<T>(records: T[], q: string | undefined, textsOf: (record: T) => unknown[]): T[] {
  const words = (q ?? "").toLowerCase().split(/\s+/).filter(Boolean);
  if (!words.length) return records;
  const isPhone = phoneSearch(words.join(""));
  return records.filter((record) => {
    const texts = textsOf(record).map((text) => String(text ?? "").toLowerCase());
    const all = texts.join(" ");
    return words.every((word) => all.includes(word)) || texts.some(isPhone);
  });
}

/** Compares digits, so that "8 (902) 918-82-69" and "918-82" find "+79029188269". Only phones begin with a plus. */
function phoneSearch(typed: string): (text: string) => boolean {
  const digits = typed.replace(/\D/g, "");
  if (digits.length < 4 || !/^[\d+()-]+$/.test(typed)) return () => false;
  const searched = digits.length === 11 ? digits.replace(/^[78]/, "") : digits;
  return (text) => text.startsWith("+") && text.replace(/\D/g, "").includes(searched);
}

/** A copy sorted by one field. Numbers in texts are compared as numbers. */
export function sorted<T>(records: T[], field: keyof T, order: string | undefined): T[] {
  const sign = order === "desc" ? -1 : 1;
  return [...records].sort((a, b) => sign * compare(a[field], b[field]));
}

const { compare: compareTexts } = new Intl.Collator("ru", { numeric: true });
const compare = (a: unknown, b: unknown) =>
  typeof a === "number" && typeof b === "number" ? a - b : compareTexts(String(a ?? ""), String(b ?? ""));
