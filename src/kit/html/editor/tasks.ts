/**
 * A task is a list item with a checkbox at its start. While a text is edited, the item's `data-task` ("open" or "done") stands
 * for the checkbox: an element in the text would be deleted and joined to other lines as letters are.
 */
export const isTask = (item?: Element | null): item is HTMLLIElement => !!item?.hasAttribute("data-task");

/** The list item at the start of a selection. */
export const itemAt = ({ startContainer: start }: Range) =>
  (start instanceof Element ? start : start.parentElement)?.closest("li");

/** Replaces the checkboxes of tasks by the attribute. */
export function readTasks(text: ParentNode) {
  for (const item of text.querySelectorAll("li")) {
    const box = firstIn(lineOf(item));
    if (!(box instanceof HTMLInputElement) || box.type !== "checkbox") continue;
    item.dataset.task = box.defaultChecked ? "done" : "open";
    if (box.nextSibling instanceof Text) box.nextSibling.data = box.nextSibling.data.replace(/^\s/, "");
    box.remove();
  }
}

/** Replaces the attribute by checkboxes. */
export function writeTasks(text: ParentNode) {
  for (const item of text.querySelectorAll<HTMLElement>("li[data-task]")) {
    const box = document.createElement("input");
    box.type = "checkbox";
    box.defaultChecked = item.dataset.task === "done";
    lineOf(item).prepend(box, "\u00a0");
    item.removeAttribute("data-task");
  }
}

/** The element with an item's first line. */
function lineOf(item: Element): Element {
  const first = firstIn(item);
  return first instanceof Element && first.matches("p,div") ? first : item;
}

const firstIn = (parent: Element) =>
  [...parent.childNodes].find((node) => !(node instanceof Text) || /\S/.test(node.data));
