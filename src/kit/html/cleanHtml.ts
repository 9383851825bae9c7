import { Parser } from "htmlparser2";

/** Sanitizes a server's HTML: removes scripts, frames, forms and event handlers, and closes every tag that stays. */
export function cleanHtml(html: string): string {
  let result = "";
  let hidden = 0;

  const parser = new Parser({
    onopentag(name, attributes) {
      if (withoutContent.has(name)) hidden++;
      if (!hidden && allowedTags.has(name)) result += `<${name}${writeAttributes(attributes)}>`;
      // Task lists contain checkboxes.
      if (!hidden && name === "input" && attributes.type === "checkbox") {
        result += `<input type="checkbox"${"checked" in attributes ? " checked" : ""} disabled>`;
      }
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

/** Browsers skip control characters in a URL: they run `java\nscript:`, too. */
const isScript = (value: string) => /^(javascript|vbscript|data):/i.test(value.replace(/[\p{Cc}\s]/gu, ""));

/** Pasted pictures are part of the text, as data URLs. */
const isPicture = (value: string) => /^data:image\//i.test(value);

const encode = (text: string) => text.replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);
