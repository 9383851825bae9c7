/** @jest-environment jsdom */
import { tools } from "./editorTools";
import { TextEditor } from "./TextEditor";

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
});

test("each selected line becomes a task, and so does the next one; an empty one ends the list", () => {
  const text = new TextEditor(document.body.appendChild(document.createElement("div")));
  text.setHTML("<p>Rinse</p><p>Dry</p>");
  const task = (title: string) => `<li><input type="checkbox">&nbsp;${title}</li>`;
  const lines = () => text.getHTML().replace(/<br>|<div><\/div>/g, "");
  const selected = document.createRange();
  selected.selectNodeContents(text.getRoot());
  tools.tasks(text.setSelection(selected), "");
  expect(lines()).toBe(`<ul>${task("Rinse")}${task("Dry")}</ul>`);

  selected.selectNodeContents(text.getRoot().querySelectorAll("li")[1] as Element);
  selected.collapse();
  text.setSelection(selected).splitBlock(false);
  expect(lines()).toBe(`<ul>${task("Rinse")}${task("Dry")}${task("")}</ul>`);
  text.splitBlock(false);
  expect(lines()).toBe(`<ul>${task("Rinse")}${task("Dry")}</ul><p></p>`);
});
