/** @jest-environment jsdom */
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
