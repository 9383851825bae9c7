/** @jest-environment jsdom */
import { TextDecoder, TextEncoder } from "node:util";
import { asStored, cleanForEditor } from "./cleanForEditor";

// jsdom lacks them, and Expo's `URL` needs them.
Object.assign(globalThis, { TextDecoder, TextEncoder });

function inEditor(html: string) {
  const box = document.createElement("div");
  box.append(cleanForEditor(html));
  return box;
}

test.each([
  '<iframe src="https://video.example/embed/1"></iframe>',
  '<iframe src="//video.example/embed/1" referrerpolicy="origin"></iframe>',
  '<a href="tg://resolve?domain=mugs">Chat</a>',
  "<details><summary>Care</summary>By hand</details>",
  '<img src="/files/cup.png" alt="A &quot;cup&quot;">',
  '<ul><li><input type="checkbox">&nbsp;Rinse</li><li><p><input type="checkbox" checked="">&nbsp;Dry</p></li></ul>',
  '<ul><li><input type="checkbox" id="gift" name="gift">&nbsp;<label for="gift">Gift wrap</label></li></ul>',
])("the editor doesn't change %s", (html) => {
  expect(asStored(inEditor(html).innerHTML)).toBe(html);
});

test.each([
  "<script>steal()</script>",
  '<iframe src="javascript:steal()"></iframe>',
  '<iframe src="/orders"></iframe>',
  '<iframe srcdoc="<script>steal()</script>"></iframe>',
])("%s doesn't reach the editor's page", (html) => expect(inEditor(html).innerHTML).toBe(""));

test("a frame can't run scripts in the editor, and shows only its host", () => {
  const frame = inEditor(
    '<iframe src="https://video.example/embed/1" sandbox="allow-scripts"></iframe>',
  ).firstElementChild;
  expect(frame?.getAttribute("sandbox")).toBe("");
  expect(frame?.getAttribute("srcdoc")).toMatch(/>video.example$/);
});

test("a picture that was only tapped is unchanged", () => {
  const text = inEditor('<p><img src="/files/cup.png"></p>');
  const untouched = asStored(text.innerHTML);
  for (const picture of text.querySelectorAll("img")) picture.tabIndex = -1;
  expect(asStored(text.innerHTML)).toBe(untouched);
});

test("the empty line that the editor adds below a new heading isn't stored", () => {
  expect(asStored("<h2>Cups</h2><div><br></div>")).toBe("<h2>Cups</h2>");
});

test("an old tag's colour is kept where the editor finds it", () => {
  expect(inEditor('<font color="red">New</font>').querySelector("span")?.style.color).toBe("red");
});
