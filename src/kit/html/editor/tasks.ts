/** The list item at the start of a selection. */
export const itemAt = ({ startContainer: start }: Range) =>
  (start instanceof Element ? start : start.parentElement)?.closest("li");

export const isTask = (item?: Element | null) => !!item && !!checkboxOf(item);

/** Returns the space behind the checkbox, for the cursor. */
export function addCheckbox(item: Element): Text {
  const space = new Text(SPACE);
  item.prepend(Object.assign(document.createElement("input"), { type: "checkbox" }), space);
  return space;
}

export function removeCheckbox(item: Element) {
  const box = checkboxOf(item);
  const text = box?.nextSibling;
  if (text instanceof Text) text.data = text.data.replace(/^\s/, "");
  box?.remove();
}

// Squire marks the selection with hidden inputs.
const checkboxOf = (item: Element) => item.querySelector(":scope > input[type=checkbox]");

/** A no-break space: in an empty item a normal one would have no width. */
const SPACE = "\u00a0";
