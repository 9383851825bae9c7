import { parseDocument } from "htmlparser2";

/** The text nodes of an HTML text, in order. */
export function htmlTexts(html: string): string[] {
  const pieces: string[] = [];
  const collect = (nodes: ReturnType<typeof parseDocument>["childNodes"]) => {
    for (const node of nodes) {
      if (node.type === "text") pieces.push(node.data);
      if ("childNodes" in node) collect(node.childNodes);
    }
  };
  collect(parseDocument(html).childNodes);
  return pieces;
}
