const INNER_SPACE = 24;
const GAP = 4;
/** The screen's margins, and the arrow with the gap before it. */
const AROUND = 57;

/** How many chips with these texts fit into one line of the screen, with a "+N" for the others. */
export function fitChips(texts: readonly string[], fontSize: number, screenWidth: number): number {
  const available = Math.min(screenWidth * 0.87, screenWidth - AROUND);
  const character = (fontSize / 17) * 8.7;
  const countChip = 3 * character + INNER_SPACE;

  let width = 0;
  const cut = texts.findIndex((text, index) => {
    width += text.length * character + INNER_SPACE + GAP;
    const isLast = index === texts.length - 1;
    return width + (isLast ? 0 : countChip) > available;
  });
  return cut === -1 ? texts.length : cut;
}
