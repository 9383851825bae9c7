import { findLinks } from "./findLinks";

test.each([
  ["No address at 10.30, т.е. позже.", []],
  ["See https://site.example/a?b=(c), please.", ["https://site.example/a?b=(c)"]],
  ["(www.mugs.ru/sale)", ["https://www.mugs.ru/sale"]],
  ["Пишите: anna.lind+shop@mail.example!", ["mailto:anna.lind%2Bshop%40mail.example"]],
  ["mugs.com or HTTP://LAMPS.EXAMPLE.", ["https://mugs.com", "HTTP://LAMPS.EXAMPLE"]],
  ["Call +7 999 123-45-67", []],
])("%s", (text, urls) => {
  const pieces = findLinks(text);
  expect(pieces.flatMap(({ url }) => url ?? [])).toEqual(urls);
  expect(pieces.map((piece) => piece.text).join("")).toBe(text);
});
