import { findLinks, urlOf } from "./findLinks";

test.each<[string, (string | [text: string, url: string])[]]>([
  ["No address at 10.30, т.е. позже, +7 999 123-45-67", ["No address at 10.30, т.е. позже, +7 999 123-45-67"]],
  [
    "See https://www.mugs.example/sale/, please.",
    ["See ", ["mugs.example/sale", "https://www.mugs.example/sale/"], ", please."],
  ],
  ["(HTTP://a.example?b=(c))", ["(", ["a.example?b=(c)", "HTTP://a.example?b=(c)"], ")"]],
  ["кружки.рф или mugs.com", [["кружки.рф", "https://кружки.рф"], " или ", ["mugs.com", "https://mugs.com"]]],
  ["Пишите anna+shop@mail.example!", ["Пишите ", ["anna+shop@mail.example", "mailto:anna%2Bshop@mail.example"], "!"]],
  ["", []],
])("%s", (text, pieces) => {
  expect(findLinks(text).map(({ text, url }) => (url ? [text, url] : text))).toEqual(pieces);
});

test.each([
  ["youtube.com/@mugs", "https://youtube.com/@mugs"],
  ["anna@mail.example", "mailto:anna@mail.example"],
  ["+7 (999) 123-45-67", "tel:+79991234567"],
  ["http://mugs.example/a", "http://mugs.example/a"],
  ["tel:+79000000001", "tel:+79000000001"],
  ["/about", "/about"],
])("%s leads to %s", (address, url) => expect(urlOf(address)).toBe(url));
