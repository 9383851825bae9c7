/*
 * Makes up the places where an order can be collected: two fixed shops of the store, and delivery
 * services' points generated for a town. Points aren't stored: one is computed from its town and
 * id whenever it is needed, and comes out the same each time. The last two functions turn a chosen
 * place into the delivery information that an order keeps, with the place under `outlet` and the
 * price as a number.
 */
import { streetsOf, type Town, towns } from "../addresses/towns";
import { many } from "../base/collection";
import { createRandom } from "../base/random";
import type { Store } from "../base/store";
import type { DeliveryInfo } from "./order";

/** The store's own shops. */
export function shops({ language }: Store) {
  // Translations are lists with one entry, in the store's language. The address is joined back
  // into plain text.
  const text = (en: string, ru: string) => [language === "en" ? en : ru];
  return [
    {
      id: 1,
      title_translations: text("Shop at the market", "Магазин у рынка"),
      description_translations: text("Every day from 10 to 20", "Ежедневно с 10 до 20"),
      address: text("Sadovaya street, 4", "ул Садовая, 4").join(),
      price: "0.0",
      latitude: "55.7558",
      longitude: "37.6173",
    },
    {
      id: 2,
      title_translations: text("Warehouse", "Склад"),
      description_translations: text("On working days from 9 to 18, with a pass", "По будням с 9 до 18, по пропуску"),
      address: text("Zavodskaya street, 17, building 3", "ул Заводская, 17, стр 3").join(),
      price: "0.0",
      latitude: "55.7012",
      longitude: "37.7480",
    },
  ];
}

/** The delivery services' pick-up points in a town. The biggest town has more than a list can show at once. */
export const servicePoints = (store: Store, town: Town) =>
  many(town === towns[0] ? 1500 : 24, (id) => servicePoint(store, town, id));

/** Every third point has several tariffs, which differ in speed. */
export function servicePoint({ language, account }: Store, town: Town, id: number) {
  // The seed uses the Russian town name whatever the store's language, so switching language keeps
  // the same points. Values are drawn in sequence: a new draw placed before others would change
  // those that follow.
  const random = createRandom(`${town.ru} ${id}`);
  const text = (en: string, ru: string) => (language === "en" ? en : ru);
  const company = random.pick([
    { handle: "parcel_bear", title: text("Parcel bear", "Посылочный медведь") },
    { handle: "quick_box", title: text("Quick box", "Быстрая коробка") },
  ]);
  const isLocker = random.chance(0.4);
  // A draw of 20 gives a price of 200, or 1200 in a store that counts in KZT.
  const price = random.integer(14, 40) * (account.currency_unit === "KZT" ? 60 : 10);
  // The fastest tariff must stay last, because chosenPoint takes the last one.
  const tariffs = [
    { id: 1, title: text("Unhurried", "Не спеша"), price, days: text("5 to 7 days", "от 5 до 7 дней") },
    { id: 2, title: text("Express", "Экспресс"), price: price * 2, days: text("Tomorrow", "Завтра") },
  ].map(({ days, ...tariff }) => ({ ...tariff, delivery_interval: { description: days } }));
  // The id joins company, town and number, while source_id keeps the bare number from which the
  // point can be computed again. When the number isn't divisible by 3, spreading `false` adds
  // nothing, so the `tariffs` key is absent.
  return {
    id: `${company.handle}-${town.zip}-${id}`,
    source_id: id,
    type: isLocker ? "parcel_locker" : "pickup_point",
    title: `${isLocker ? text("Parcel locker", "Постамат") : text("Pick-up point", "Пункт выдачи")} ${id}`,
    description: isLocker
      ? text("Open <b>day and night</b>, beside the entrance", "<b>Круглосуточно</b>, у главного входа")
      : text(
          "<b>Every day</b> from 9 to 21<br>Fitting room, part returns",
          "<b>Ежедневно</b> с 9 до 21<br>Можно примерить",
        ),
    address: `${town[language]}, ${random.pick(streetsOf(town))[language]}, ${random.integer(1, 90)}`,
    phones: [`+7800${random.integer(1_000_000, 9_999_999)}`],
    payment_method: isLocker ? ["card"] : ["cash", "card"],
    latitude: (50 + random.integer(0, 100_000) / 10_000).toFixed(4),
    longitude: (40 + random.integer(0, 100_000) / 10_000).toFixed(4),
    shipping_company: company.title,
    shipping_company_handle: company.handle,
    price: `${price}.0`,
    ...(id % 3 === 0 && { tariffs }),
  };
}

/** One of the store's shops, as an order stores it. */
export function chosenShop(shop: ReturnType<typeof shops>[number]): DeliveryInfo {
  // The price is taken out because it belongs beside the outlet, and the translations because an
  // order keeps just one title and description.
  const { id, title_translations, description_translations, price, ...place } = shop;
  const [title, description] = [title_translations[0], description_translations[0]];
  return { outlet: { ...place, external_id: id, type: "shop_outlet", title, description }, price: Number(price) };
}

/** A delivery service's pick-up point, as an order stores it, with the fastest tariff. */
export function chosenPoint(point: ReturnType<typeof servicePoint>): DeliveryInfo {
  const { id, price, tariffs, shipping_company, shipping_company_handle, ...place } = point;
  // Undefined for a point without tariffs, which then costs its own price. Point 6 with a price of
  // 210 has tariffs, so it is stored at 420 with tariff 2 and tomorrow's delivery; point 7 at the
  // same price stays at 210.
  const tariff = tariffs?.at(-1);
  return {
    outlet: { ...place, external_id: id },
    shipping_company,
    shipping_company_handle,
    price: Number(tariff?.price ?? price),
    ...(tariff && { tariff_id: tariff.id, delivery_interval: tariff.delivery_interval }),
  };
}
