/*
 * Feeds short HTML texts to readParagraphs and compares the pieces that come out: a table covers
 * spaces, line breaks, looks and lists, a separate test covers pictures.
 */
import { readParagraphs } from "./readParagraphs";

/**
 * Leaves out the keys, so that the table states only text and look.
 */
const read = (html: string) =>
  readParagraphs(html).map(({ pieces }) => pieces.map(({ key, text, ...look }) => [text, look]));

// In the third row the last piece is a line break when the paragraph ends; trimming empties that
// piece but doesn't remove it, hence the final empty text.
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
  [
    "<h2>Do:</h2><ol><li><p>this</p></li><li>that<ul><li>well</li></ul></li></ol>",
    [
      [["Do:", { isBold: true }]],
      [
        ["1.\u00a0", {}],
        ["this", {}],
      ],
      [
        ["2.\u00a0", {}],
        ["that", {}],
      ],
      [
        ["•\u00a0", {}],
        ["well", {}],
      ],
    ],
  ],
])("%s", (html, paragraphs) => {
  expect(read(html)).toEqual(paragraphs);
});

test("pictures are paragraphs of their own, if they have a web address", () => {
  // The picture ends the paragraph before it, which trims the space after "See".
  const paragraphs = readParagraphs('See <img src="https://site.example/a.png">here<img src="data:text/html,x">');
  expect(paragraphs.map(({ pieces, picture }) => picture ?? pieces[0]?.text)).toEqual([
    "See",
    "https://site.example/a.png",
    "here",
  ]);
});
