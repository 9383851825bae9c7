/*
 * Defines the properties that products can have and the values to choose from, and serves both for
 * editing through `serveTitles`. A value names its property in `property_id`, and products refer
 * to values, not to properties. Deleting a property therefore has to remove its values too.
 */
import { records } from "../base/collection";
import { adminRoutes } from "./session";
import { serveTitles } from "./titles";

/** Properties of products. Those with an id below 0 come from a marketplace and can't be changed. */
export const properties = records("properties", ({ text }) => [
  { id: -1, title: text("Country of origin", "Страна производства") },
  { id: 1, title: text("Brand", "Бренд") },
  { id: 2, title: text("Care", "Уход") },
  { id: 3, title: text("Style", "Стиль") },
  { id: 4, title: text("Goes well with a present", "Подходит к подарку") },
  // A property without values.
  { id: 5, title: text("Year of the collection", "Год коллекции") },
]);

/** The possible values of each property. */
export const characteristics = records("characteristics", ({ text }) => {
  // The first item of a row is the property's id, and the rest are titles of its values.
  const titles: [propertyId: number, ...titles: string[]][] = [
    [-1, text("Russia", "Россия"), text("Portugal", "Португалия"), text("China", "Китай")],
    [1, text("Kiln & Daughters", "Мастерская Ивановых"), text("Salt Street", "Соляная улица"), "Nordlys"],
    [2, text("By hand", "Протирать сухой тканью"), text("Dishwasher safe", "Можно мыть")],
    [3, text("Plain", "Лофт"), text("Rustic", "Прованс"), text("Art deco", "Ар-деко")],
    [
      4,
      text("For a birthday", "На день рождения"),
      text("For a wedding", "На свадьбу"),
      text("For no reason", "Без повода"),
    ],
  ];
  // Ids run on across the rows: property -1 gets values 1 to 3, property 1 gets 4 to 6, property 2
  // gets 7 and 8. A title inserted in the middle shifts the ids of all later values.
  return titles
    .flatMap(([property_id, ...values]) => values.map((title) => ({ property_id, title })))
    .map((value, index) => ({ id: index + 1, ...value }));
});

export const propertyRoutes = adminRoutes();

// Without `onDelete`, values would stay behind that name a property which no longer exists.
serveTitles(propertyRoutes, "/properties", properties, {
  onDelete(store, id) {
    for (const value of characteristics.all(store)) {
      if (value.property_id === id) characteristics.remove(store, value.id);
    }
  },
});
// The pattern for the owner allows a minus sign, so the values of property -1 can be reached as
// well.
serveTitles(propertyRoutes, "/properties/:owner{-?\\d+}/characteristics", characteristics, {
  ownerKey: "property_id",
  bodyKey: "characteristic",
});
