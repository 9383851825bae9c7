// Tests which language a phone gets and how texts are looked up and filled in. The language is
// chosen once, while the module loads, so each check loads a new copy of it through `stringsFor`.
test.each([
  ["en-US", "en-US", "Save"],
  ["en-GB", "en", "Save"],
  ["ru-RU", "ru", "Сохранить"],
  ["ru-KZ", "ru", "Сохранить"],
  ["uk-UA", "en-US", "Save"],
])("a phone with the language %s gets texts in %s", (languageTag, language, save) => {
  const { strings } = stringsFor(languageTag);
  expect(strings.currentLanguage).toBe(language);
  expect(strings.buttons.save).toBe(save);
});

// The key is built from both words: "show" and "tempUrl" give `showTempUrlNoAccess`, "index" and
// "price_kinds" give `indexPriceKindsNoAccess`. Without such a text the general one is used.
test.each([
  ["update", "orders", "You have no permission to update orders"],
  ["show", "tempUrl", "Error while authorizing in web version :<"],
  ["update", "variants", "You have no access to this action"],
  ["index", "price_kinds", "You have no access to this action"],
  ["create", "image", "You have no access to this action"],
])("the error for a refused %s of %s", (verb, resource, text) => {
  expect(stringsFor("en-US").localizeNoAccessError(verb, resource)).toBe(text);
});

test("only Russian has its own text for refused pictures", () => {
  expect(stringsFor("ru-RU").localizeNoAccessError("create", "image")).toBe("У Вас нет доступа к добавлению картинок");
});

test("a value is inserted into the texts that take one", () => {
  const { formatString } = stringsFor("en-US");
  expect(formatString((symbol: string) => `Price, ${symbol}`, "₽")).toBe("Price, ₽");
  expect(formatString("Price", "₽")).toBe("Price");
});

function stringsFor(languageTag: string) {
  let loaded: typeof import("./strings") | undefined;
  jest.isolateModules(() => {
    // `doMock` isn't hoisted as `mock` is, so it can use the parameter, but it must run before the
    // `require`.
    jest.doMock("@/platform/device", () => ({ device: { languageTag } }));
    loaded = require("./strings") as typeof import("./strings");
  });
  if (!loaded) throw new Error("not loaded");
  return loaded;
}
