import { readParagraphs } from "./HtmlText";

const read = (html: string) =>
  readParagraphs(html).map(({ pieces }) => pieces.map(({ key, text, ...look }) => [text, look]));

test.each([
  [
    "plain &amp; simple",
    [
      [
        ["plain ", {}],
        ["&", {}],
        [" simple", {}],
      ],
    ],
  ],
  ["<div><p>One</p>\n  <p>Two</p></div>", [[["One", {}]], [["Two", {}]]]],
  [
    "<b>A</b></br>  B </br></p>",
    [
      [
        ["A", { isBold: true }],
        ["\n", {}],
        ["B ", {}],
        ["", {}],
      ],
    ],
  ],
  [
    "<b>x <green>5\u00a0%</green></b>",
    [
      [
        ["x ", { isBold: true }],
        ["5\u00a0%", { isBold: true, color: "green" }],
      ],
    ],
  ],
  [
    '<a href="a?b=1&c=2">go</a> <i>on</i>',
    [
      [
        ["go", { href: "a?b=1&c=2" }],
        [" ", {}],
        ["on", {}],
      ],
    ],
  ],
])("%s", (html, paragraphs) => {
  expect(read(html)).toEqual(paragraphs);
});
