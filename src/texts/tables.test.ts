/*
 * Checks the merged English and Russian tables against their source files, and the markup inside
 * their texts. The tables are walked as plain data, so new texts are covered without a new test.
 */
import { readdirSync } from "node:fs";
import { join } from "node:path";
import { englishStrings } from "./en";
import { russianStrings } from "./ru";

const tables: [string, Record<string, unknown>][] = [
  ["en", englishStrings],
  ["ru", russianStrings],
];

test.each(tables)("every text of %s/ is exported, and none is overwritten by another area", (folder, table) => {
  const files = readdirSync(join(__dirname, folder)).filter((file) => file !== "index.ts");
  const areas = files.flatMap((file) => Object.entries<object>(require(join(__dirname, folder, file))));
  // An area is either a group under its own name or spread into the table; a spread one is
  // compared text by text.
  const texts = areas.flatMap<[string, unknown]>(([name, area]) =>
    table[name] === area ? [[name, area]] : Object.entries(area),
  );

  expect(texts.filter(([key, text]) => table[key] !== text)).toEqual([]);
  // A key that occurs twice makes the left list longer, and a key from nowhere else the right one.
  expect(texts.map(([key]) => key).sort()).toEqual(Object.keys(table).sort());
});

test.each(tables)("the markup of %s/ has only tags that tooltips support, and all are closed", (_folder, table) => {
  const faulty = allTexts(table).filter((text) => {
    const open: string[] = [];
    // Works as a stack: in "<b><green>A</b>" the closing `b` meets `green`, so the text is faulty.
    for (const [, closing, tag = ""] of text.replaceAll("</br>", "").matchAll(/<(\/?)(\w+)/g)) {
      if (!["p", "b", "div", "a", "green", "orange", "red"].includes(tag)) return true;
      if (!closing) open.push(tag);
      else if (open.pop() !== tag) return true;
    }
    return open.length > 0;
  });
  expect(faulty).toEqual([]);
});

test.each(tables)("the help on product figures in %s/ names the store's currency", (_folder, table) => {
  const { total, attentionZone } = (table as typeof englishStrings).productAnalytics;
  expect(total.tooltip.text("¤").match(/¤/g)).toHaveLength(4);
  expect(total.tooltip.text("¤").match(/<p>/g)).toHaveLength(21);
  expect(attentionZone.card.tooltip.text).not.toContain("undefined");
});

function allTexts(node: unknown): string[] {
  if (typeof node === "string") return [node];
  // Functions are called with a sample value to get at their markup.
  if (typeof node === "function") return [node("1")];
  return Object.values(node as object).flatMap(allTexts);
}
