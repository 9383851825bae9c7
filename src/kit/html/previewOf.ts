import { Parser } from "htmlparser2";

/** The beginning of an HTML text, without tags and on one line. */
export function previewOf(html: string): string {
  const texts: string[] = [];
  let isContinued = false;
  let tag = "";
  const parser = new Parser({
    ontext(text) {
      if (tag === "style" || tag === "script") return;
      // The parser reports entities such as `&amp;` apart from the text around them.
      if (isContinued) texts.push((texts.pop() ?? "") + text);
      else texts.push(text);
      isContinued = true;
    },
    onopentag: (name) => {
      tag = name;
      isContinued = false;
    },
    onclosetag: () => {
      tag = "";
      isContinued = false;
    },
  });
  parser.end(html);
  return texts
    .filter((text) => text.trim())
    .slice(0, 5)
    .join(" ")
    .replace(/\s+/g, " ")
    .trim();
}
