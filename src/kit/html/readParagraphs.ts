/*
 * Turns HTML into a flat list of paragraphs while the parser walks through it. Tags maintain a
 * stack of looks and one of list counts, and text joins the current pieces with the look on top.
 * Block tags and pictures end the current paragraph, which moves its pieces to the result.
 */
import { Parser } from "htmlparser2";
import { hasHttpProtocol } from "@/core/requests/addresses";

type Colour = "green" | "orange" | "red";

interface Look {
  isBold?: boolean;
  color?: Colour;
  href?: string;
}

interface Piece extends Look {
  key: number;
  text: string;
}

interface Paragraph {
  key: number;
  pieces: Piece[];
  /** The address of a picture. Such a paragraph has no text. */
  picture?: string;
}

const headings = ["h1", "h2", "h3", "h4", "h5", "h6"];
const blocks = new Set([...headings, "blockquote", "div", "li", "ol", "p", "tr", "ul"]);
const boldTags = new Set([...headings, "b", "strong", "th"]);
const colours = new Set<string>(["green", "orange", "red"] satisfies Colour[]);

/** Parses HTML into paragraphs of formatted text, and pictures. */
export function readParagraphs(html: string) {
  const paragraphs: Paragraph[] = [];
  // The bottom entry is for text outside all tags. Each opened tag pushes one entry and its close
  // pops it, so the push must not depend on the tag's name.
  const open: Look[] = [{}];
  const lists = createLists();
  let pieces: Piece[] = [];

  const end = (paragraph: Omit<Paragraph, "key">) => paragraphs.push({ key: paragraphs.length, ...paragraph });
  // Trimming takes no-break spaces too, so a paragraph of just one disappears. The finished
  // paragraph keeps its array, so the next needs a new one.
  const endParagraph = () => {
    const last = pieces.at(-1);
    if (last) last.text = last.text.trimEnd();
    if (pieces.some(({ text }) => text)) end({ pieces });
    pieces = [];
  };
  const add = (text: string) => {
    if (!text) return;
    // Blank text leaves the bullet waiting for the first visible text, even inside a p within the
    // li.
    const bullet = text.trim() && lists.takeBullet();
    if (bullet) pieces.push({ key: pieces.length, text: bullet });
    pieces.push({ ...open.at(-1), key: pieces.length, text });
  };

  const parser = new Parser({
    onopentag(name, { href, src = "" }) {
      if (blocks.has(name)) endParagraph();
      lists.open(name);
      if (name === "br") add("\n");
      if (name === "img" && hasHttpProtocol(src)) {
        endParagraph();
        end({ pieces: [], picture: src });
      }
      open.push({
        ...open.at(-1),
        ...(boldTags.has(name) && { isBold: true }),
        ...(colours.has(name) && { color: name as Colour }),
        ...(name === "a" && { href }),
      });
    },
    onclosetag(name) {
      open.pop();
      lists.close(name);
      if (blocks.has(name)) endParagraph();
      if (name === "td" || name === "th") add(" ");
    },
    ontext(data) {
      // Not `\s`: no-break spaces stay.
      const text = data.replace(/[ \t\r\n]+/g, " ");
      // Spaces also collapse across pieces: "x " followed by " y" adds just "y". The start of a
      // paragraph counts as a space.
      const before = pieces.at(-1)?.text ?? " ";
      add(/[ \n]$/.test(before) ? text.replace(/^ /, "") : text);
    },
  });
  parser.end(html);
  endParagraph();
  return paragraphs;
}

/** Keeps track of lists, for the bullet or number before the first text of each item. */
function createLists() {
  const counts: number[] = [];
  let bullet = "";
  return {
    open(name: string) {
      if (name === "ul") counts.push(Number.NaN);
      if (name === "ol") counts.push(0);
      if (name !== "li") return;
      // In an ol, 0 becomes 1, then 2. NaN stays NaN, which is falsy and gives the dot, also for
      // an li outside a list.
      const count = (counts.pop() ?? Number.NaN) + 1;
      counts.push(count);
      bullet = count ? `${count}.\u00a0` : "•\u00a0";
    },
    close(name: string) {
      if (name === "ul" || name === "ol") counts.pop();
    },
    takeBullet() {
      const taken = bullet;
      bullet = "";
      return taken;
    },
  };
}
