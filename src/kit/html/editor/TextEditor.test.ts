/** @jest-environment jsdom */
import { asStored } from "./cleanForEditor";
import { tools } from "./editorTools";
import { TextEditor } from "./TextEditor";

// jsdom lacks it.
Object.defineProperty(HTMLElement.prototype, "isContentEditable", { value: true });

/** The editor learns of changes from a mutation observer. */
const untilNoticed = () => new Promise((resolve) => setTimeout(resolve));

test("undo doesn't bring the handles around a tapped picture into the text", async () => {
  const box = document.body.appendChild(document.createElement("div"));
  const text = new TextEditor(box).setHTML('<p>Cup <img src="/cup.png"></p>');
  const handles = () => box.querySelectorAll("[class*=resize-handle]").length;
  await untilNoticed();
  box.querySelector("img")?.click();
  expect(handles()).toBe(8);
  await untilNoticed();
  text.bold();
  await untilNoticed();
  text.undo();
  expect(handles()).toBe(0);
  // The picture would take the keys of the next tests.
  text.destroy();
});

/** The text as it is stored, with its tasks as "[ ] Rinse" and "[x] Dry". */
const lines = (text: TextEditor) =>
  asStored(text.getHTML())
    .replace(/<input type="checkbox"( checked="")?>&nbsp;/g, (_, checked) => (checked ? "[x] " : "[ ] "))
    .replace(/<br>|<div><\/div>/g, "");

test("each selected line becomes a task, and so does the next one; an empty one ends the list", () => {
  const text = new TextEditor(document.body.appendChild(document.createElement("div")));
  text.setHTML("<p>Rinse</p><p>Dry</p>");
  const selected = document.createRange();
  selected.selectNodeContents(text.getRoot());
  tools.tasks(text.setSelection(selected), "");
  expect(lines(text)).toBe("<ul><li>[ ] Rinse</li><li>[ ] Dry</li></ul>");

  selected.selectNodeContents(text.getRoot().querySelectorAll("li")[1] as Element);
  selected.collapse();
  text.setSelection(selected).splitBlock(false);
  expect(lines(text)).toBe("<ul><li>[ ] Rinse</li><li>[ ] Dry</li><li>[ ] </li></ul>");
  text.splitBlock(false);
  expect(lines(text)).toBe("<ul><li>[ ] Rinse</li><li>[ ] Dry</li></ul><p></p>");
});

// The lines are an open task "Rinse", an empty one and a ticked one "Dry".
test.each([
  ["Backspace", 1, 0, "[ ] Rinse|[x] Dry"],
  ["Backspace", 2, 0, "[ ] Rinse|[x] Dry"],
  ["Delete", 0, 5, "[ ] Rinse|[x] Dry"],
  ["Delete", 1, 0, "[ ] Rinse|[x] Dry"],
  ["Enter", 2, 0, "[ ] Rinse|[ ] |[ ] |[x] Dry"],
  ["Enter", 2, 1, "[ ] Rinse|[ ] |[x] D|[ ] ry"],
  ["Enter", 2, 3, "[ ] Rinse|[ ] |[x] Dry|[ ] "],
])(
  "%s in line %i behind letter %i leaves each task one checkbox, and the tick with its text",
  (key, line, letter, left) => {
    const text = new TextEditor(document.body.appendChild(document.createElement("div")));
    const task = (title: string, checked = "") => `<li><input type="checkbox"${checked}>&nbsp;${title}</li>`;
    text.setHTML(`<ul>${task("Rinse")}${task("")}${task("Dry", " checked")}</ul>`);
    const cursor = document.createRange();
    const item = text.getRoot().querySelectorAll("li")[line] as Element;
    cursor.setStart(letter ? (item.firstChild as Text) : item, letter);
    text.setSelection(cursor);
    if (key === "Enter") text.splitBlock(false);
    else text.getRoot().dispatchEvent(new KeyboardEvent("keydown", { key, cancelable: true }));
    expect(lines(text)).toBe(`<ul><li>${left.replaceAll("|", "</li><li>")}</li></ul>`);
  },
);

test("a deleted task leaves the next one its tick", () => {
  const text = new TextEditor(document.body.appendChild(document.createElement("div")));
  text.setHTML('<ul><li><input type="checkbox"> Rinse</li><li><input type="checkbox" checked> Dry</li></ul>');
  const selected = document.createRange();
  const [rinse, dry] = text.getRoot().querySelectorAll("li");
  selected.setStart(rinse as Element, 0);
  selected.setEnd(dry as Element, 0);
  text.setSelection(selected);
  text.getRoot().dispatchEvent(new KeyboardEvent("keydown", { key: "Delete", cancelable: true }));
  expect(lines(text)).toBe("<ul><li>[x] Dry</li></ul>");
});

test("a checkbox outside of a list is ticked in the stored text, too, and keeps its distance", () => {
  const text = new TextEditor(document.body.appendChild(document.createElement("div")));
  text.setHTML('<p><label><input type="checkbox"> Rinse</label></p>');
  text.getRoot().querySelector("label")?.click();
  expect(lines(text)).toBe("<p><label>[ ] Rinse</label></p>");
  text.getRoot().querySelector("input")?.click();
  expect(lines(text)).toBe("<p><label>[x] Rinse</label></p>");
});
