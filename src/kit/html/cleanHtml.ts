import { Parser } from "htmlparser2";

/** A server's markup without what could run, load other pages or ask for input. Every tag that stays is closed. */
export function cleanHtml(html: string): string {
  let result = "";
  let hidden = 0;

  const parser = new Parser({
    onopentag(name, attributes) {
      if (withoutContent.has(name)) hidden++;
      if (!hidden && allowedTags.has(name)) result += `<${name}${writeAttributes(attributes)}>`;
    },
    ontext(text) {
      if (!hidden) result += encode(text);
    },
    onclosetag(name) {
      if (withoutContent.has(name)) hidden--;
      else if (!hidden && allowedTags.has(name) && !voidTags.has(name)) result += `</${name}>`;
    },
  });
  parser.end(html);
  return result;
}

const words = (text: string) => new Set(text.split(" "));

const allowedTags = words(
  "a abbr b blockquote br center code del div em font h1 h2 h3 h4 h5 h6 hr i img ins li ol p pre s small span strong " +
    "sub sup table tbody td tfoot th thead tr u ul",
);
const voidTags = words("br hr img");
const withoutContent = words(
  "iframe math noembed noframes noscript object script select style svg template textarea title",
);
const allowedAttributes = words("align alt colspan color height href rowspan src style title width");

const writeAttributes = (attributes: Record<string, string>) =>
  Object.entries(attributes)
    .filter(
      ([name, value]) => allowedAttributes.has(name) && (!isScript(value) || (name === "src" && isPicture(value))),
    )
    .map(([name, value]) => ` ${name}="${encode(value)}"`)
    .join("");

/** Browsers read past blanks and control characters in an address. */
const isScript = (value: string) => /^(javascript|vbscript|data):/i.test(value.replace(/[\p{Cc}\s]/gu, ""));

/** Pasted pictures stand in the text itself. */
const isPicture = (value: string) => /^data:image\//i.test(value);

const encode = (text: string) => text.replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);
