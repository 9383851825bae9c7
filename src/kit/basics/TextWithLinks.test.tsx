/*
 * Checks how a text is cut into plain and link pieces: punctuation after an address goes back to
 * the plain text, and the shown address is shortened while its `url` stays complete.
 */
import { splitLinks } from "./TextWithLinks";

test.each<[string, ReturnType<typeof splitLinks>]>([
  ["Ring twice, +7 999 123-45-67", [{ text: "Ring twice, +7 999 123-45-67" }]],
  [
    "See https://www.mugs.example/sale/, please.",
    [{ text: "See " }, { text: "mugs.example/sale", url: "https://www.mugs.example/sale/" }, { text: ", please." }],
  ],
  ["www.mugs.example", [{ text: "mugs.example", url: "https://www.mugs.example" }]],
  [
    "(anna@mail.example)",
    [{ text: "(" }, { text: "anna@mail.example", url: "mailto:anna@mail.example" }, { text: ")" }],
  ],
  ["", []],
])("%p", (text, pieces) => {
  expect(splitLinks(text)).toEqual(pieces);
});
