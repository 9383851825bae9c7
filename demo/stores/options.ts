/*
 * Holds the option names and their values as two collections and serves both over admin routes. A
 * value points to its name by option_name_id, and the last route lists the values of all names at
 * once.
 */
import { records } from "../base/collection";
import { adminRoutes } from "./session";
import { serveTitles } from "./titles";

/** The names of options, such as the colour, in which the variants of a product differ. */
export const optionNames = records("optionNames", ({ text }) => [
  { id: 1, title: text("Colour", "Цвет") },
  { id: 2, title: text("Size", "Размер") },
  { id: 3, title: text("Material", "Материал") },
  // An option without values.
  { id: 4, title: text("Engraving", "Гравировка") },
]);

export const optionValues = records("optionValues", ({ text }) => {
  const titles = [
    [text("White", "Белый"), text("Sky blue", "Голубой"), text("Terracotta", "Терракотовый"), text("Black", "Чёрный")],
    [text("Small", "Маленький"), text("Medium", "Средний"), text("Large", "Большой")],
    [text("Porcelain", "Фарфор"), text("Clay", "Глина"), text("Glass", "Стекло"), text("Steel", "Сталь")],
  ];
  // Row 0 belongs to option name 1, so the rows must keep the order of optionNames. Ids run on
  // across the rows: "Small" follows four colours and gets id 5 with option_name_id 2.
  return titles
    .flatMap((values, index) => values.map((title) => ({ option_name_id: index + 1, title })))
    .map((value, index) => ({ id: index + 1, ...value }));
});

export const optionRoutes = adminRoutes();

serveTitles(optionRoutes, "/option_names", optionNames, {
  // The values go together with their name, or their option_name_id would lead nowhere.
  onDelete(store, id) {
    for (const value of optionValues.all(store)) {
      if (value.option_name_id === id) optionValues.remove(store, value.id);
    }
  },
});
serveTitles(optionRoutes, "/option_names/:owner{\\d+}/option_values", optionValues, { ownerKey: "option_name_id" });

optionRoutes.get("/mobile/options/product_option_values.json", ({ var: { store }, json }) =>
  json(optionValues.all(store)),
);
