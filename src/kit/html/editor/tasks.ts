/**
 * A task is a list item with a checkbox at its start. While a text is edited, the item's `data-task` ("open" or "done") stands
 * for the checkbox: an element in the text would be deleted and joined to other lines as letters are. `data-box` keeps the
 * HTML of a checkbox that the text came with, since a label may refer to its id.
 */
export const isTask = (item?: Element | null): item is HTMLLIElement => !!item?.hasAttribute("data-task");

/** The list item that holds an end of a selection. */
export const itemAt = (node: Node) => (node instanceof Element ? node : node.parentElement)?.closest("li");

/** Replaces the checkboxes of tasks by the attributes. */
export function readTasks(text: ParentNode) {
  for (const item of text.querySelectorAll("li")) {
    const box = firstIn(lineOf(item));
    if (!(box instanceof HTMLInputElement) || box.type !== "checkbox") continue;
    item.dataset.task = box.defaultChecked ? "done" : "open";
    item.dataset.box = box.outerHTML;
    if (box.nextSibling instanceof Text) box.nextSibling.data = box.nextSibling.data.replace(/^\s/, "");
    box.remove();
  }
}

/** Replaces the attributes by checkboxes. */
export function writeTasks(text: ParentNode) {
  for (const item of text.querySelectorAll<HTMLElement>("li[data-task]")) {
    const line = lineOf(item);
    line.insertAdjacentHTML("afterbegin", `${item.dataset.box || '<input type="checkbox">'}&nbsp;`);
    line.querySelector("input")?.toggleAttribute("checked", item.dataset.task === "done");
    item.removeAttribute("data-task");
    item.removeAttribute("data-box");
  }
}

/** The element with an item's first line. */
function lineOf(item: Element): Element {
  const first = firstIn(item);
  return first instanceof Element && first.matches("p,div") ? first : item;
}

const firstIn = (parent: Element) =>
  [...parent.childNodes].find((node) => !(node instanceof Text) || /\S/.test(node.data));
