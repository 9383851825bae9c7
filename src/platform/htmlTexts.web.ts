/** Browsers have an HTML parser: none needs to be loaded at the start. */
export const htmlTexts: typeof import("./htmlTexts").htmlTexts = (html) => {
  const texts = document.createTreeWalker(new DOMParser().parseFromString(html, "text/html"), NodeFilter.SHOW_TEXT);
  const pieces: string[] = [];
  while (texts.nextNode()) pieces.push(texts.currentNode.nodeValue ?? "");
  return pieces;
};
