/** A card's or a figure's title with its tooltip. */
export function card<Text>(text: string, help: Text) {
  return { text, tooltip: { title: text, text: help } };
}

/** The name of a table's column with its tooltip. */
export function column<Label, Text>(label: Label, help: Text) {
  return { label, tooltip: { title: label, text: help } };
}

export function paragraphs(...texts: string[]): string {
  return texts.map((text) => `<p>${text}</p>`).join("");
}

export function lines(...texts: string[]): string {
  return texts.join("</br>");
}

/** A term in bold, followed by its explanation. */
export function meaning(name: string, text: string): string {
  return `<b>${name.endsWith(".") ? name : `${name}.`}</b> ${text}`;
}
