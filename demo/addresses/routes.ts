/*
 * Answers an address search from the fixed list of towns, with at most ten suggestions. If all
 * words fit a town's name, the answer holds towns; otherwise it holds streets in the towns that at
 * least one word fits.
 */
import { Hono } from "hono";
import { readToken } from "../accounts/tokens";
import { streetsOf, suggestionOf, type Town, towns } from "./towns";

/** Finds places and addresses by the beginnings of their words, in the language of the query. */
export const addresses = new Hono();

addresses.get("/fulltext_search.json", ({ req, json }) => {
  readToken("user", req.header("Authorization"));
  const { country = "RU", q = "" } = req.query();
  const language = /[a-z]/i.test(q) ? "en" : "ru";
  const asked = wordsOf(q);
  const inCountry = towns.filter((town) => town.country === country);

  // An empty query has no words, so `every` is true for each town and the first ten of the country
  // are returned.
  const places = inCountry.filter((town) => asked.every((word) => begins(town[language], word)));
  const named = inCountry.filter((town) => asked.some((word) => begins(town[language], word)));
  const found = places.length ? places.map((town) => suggestionOf(town, language)) : named.flatMap(addressesIn);
  return json(found.slice(0, 10));

  function addressesIn(town: Town) {
    // For "Moscow Len 5" the words left are "len" and "5". The first that starts with a digit is
    // the house, the others must begin a word of the street: "Moscow, Lenina street, 5".
    const rest = asked.filter((word) => !begins(town[language], word));
    const house = rest.find((word) => /^\d/.test(word));
    return streetsOf(town)
      .filter((street) => rest.every((word) => word === house || begins(street[language], word)))
      .map((street) => {
        const place = suggestionOf(town, language);
        return {
          ...place,
          result: [place.result, street[language], house].filter(Boolean).join(", "),
          street: street[language],
          house: house ?? null,
        };
      });
  }
});

const wordsOf = (text: string) =>
  text
    .toLowerCase()
    .split(/[\s,.]+/)
    .filter(Boolean);

const begins = (text: string, word: string) => wordsOf(text).some((one) => one.startsWith(word));
