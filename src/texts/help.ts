/** A card or figure and the tooltip beside it. */
export function card<Text>(text: string, help: Text) {
  return { text, tooltip: { title: text, text: help } };
}

/** A column of a table and its tooltip. */
export function column<Label, Text>(label: Label, help: Text) {
  return { label, tooltip: { title: label, text: help } };
}

export function paragraphs(...texts: string[]): string {
  return texts.map((text) => `<p>${text}</p>`).join("");
}

export function lines(...texts: string[]): string {
  return texts.join("</br>");
}

/** A name in bold and what it means. */
export function meaning(name: string, text: string): string {
  return `<b>${name.endsWith(".") ? name : `${name}.`}</b> ${text}`;
}
