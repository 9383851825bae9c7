/** Browsers read HTML themselves: the start needn't load a parser. */
export const htmlTexts: typeof import("./htmlTexts").htmlTexts = (html) => {
  const texts = document.createTreeWalker(new DOMParser().parseFromString(html, "text/html"), NodeFilter.SHOW_TEXT);
  const pieces: string[] = [];
  while (texts.nextNode()) pieces.push(texts.currentNode.nodeValue ?? "");
  return pieces;
};
