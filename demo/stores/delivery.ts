import { streetsOf, type Town, towns } from "../addresses/towns";
import { many } from "../base/collection";
import { hostOf } from "../base/hosts";
import { createRandom } from "../base/random";
import type { Store } from "../base/store";
import { deliveryVariants } from "./dictionaries";
import { draftOrder } from "./orderDraft";
import { adminRoutes, needs } from "./session";

/** How and to which places an order that is not saved yet can be delivered. */
export const deliveryRoutes = adminRoutes();

const mayRead = needs("orders_reading");

/** Services that work out their prices themselves; only "v2" can be asked. */
const calculators: Partial<Record<number, { path: string; api_version: string }>> = {
  4: { path: "delivery/prices", api_version: "v2" },
  5: { path: "delivery/old_prices", api_version: "v1" },
};

deliveryRoutes.post("/orders/delivery_variants.json", mayRead, async ({ var: { store }, req, json }) => {
  const { order: changes } = await req.json();
  const { shipping_address, order_lines } = draftOrder(store, changes);
  const weight = order_lines.reduce((sum, line) => sum + Number(line.weight) * line.quantity, 0);
  const isFar = shipping_address.country !== nearCountry(store);
  const offers = deliveryVariants.all(store).map((variant) => {
    const calculator = calculators[variant.id];
    return {
      ...variant,
      external_url: calculator ? `http://${hostOf("outside")}/${calculator.path}` : null,
      api_version: calculator?.api_version ?? null,
      delivery_info: variant.id === 3 ? parcel(store, Number(variant.price) + Math.ceil(weight) * 40) : null,
    };
  });
  if (!shipping_address.full_locality_name) return json([]);
  return json(isFar ? offers.filter(({ id }) => id === 3 || id === 4) : offers);
});

deliveryRoutes.put("/orders/delivery_sources.json", mayRead, async ({ var: { store }, req, json }) => {
  const { order } = await req.json();
  const locality = order.shipping_address_attributes?.full_locality_name;
  const town = towns.find((one) => locality && [one.ru, one.en].includes(locality));
  const isPickUp = deliveryVariants.find(store, order.delivery_variant_id)?.type === "DeliveryVariant::PickUp";
  return json([...(isPickUp ? shops(store) : []), ...(town ? servicePoints(store, town) : [])]);
});

const nearCountry = ({ account }: Store) => (account.currency_unit === "KZT" ? "KZ" : "RU");

export const parcel = ({ language }: Store, price: number) => ({
  title: language === "en" ? "Post, first class" : "Почта, первый класс",
  description: language === "en" ? "Handed over against a signature" : "Вручение под подпись",
  price,
  delivery_interval: { description: language === "en" ? "3 to 8 days" : "от 3 до 8 дней" },
});

/** The store's own places. */
export function shops({ language }: Store) {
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

/** Where delivery services hand out parcels in a town; every third offers a choice of speed. */
function servicePoints({ language }: Store, town: Town) {
  const random = createRandom(town.ru);
  const text = (en: string, ru: string) => (language === "en" ? en : ru);
  return many(14, (id) => {
    const company = random.pick([
      { handle: "parcel_bear", title: text("Parcel bear", "Посылочный медведь") },
      { handle: "quick_box", title: text("Quick box", "Быстрая коробка") },
    ]);
    const isLocker = random.chance(0.4);
    const price = random.integer(14, 40) * 10;
    const tariffs = [
      { id: 1, title: text("Unhurried", "Не спеша"), price, days: text("5 to 7 days", "от 5 до 7 дней") },
      { id: 2, title: text("Express", "Экспресс"), price: price * 2, days: text("Tomorrow", "Завтра") },
    ].map(({ days, ...tariff }) => ({ ...tariff, delivery_interval: { description: days } }));
    return {
      id: `${company.handle}-${town.zip}-${id}`,
      source_id: id,
      type: isLocker ? "parcel_locker" : "pickup_point",
      title: `${isLocker ? text("Parcel locker", "Постамат") : text("Pick-up point", "Пункт выдачи")} ${id}`,
      description: isLocker ? "" : text("<b>Every day</b> from 9 to 21", "<b>Ежедневно</b> с 9 до 21"),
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
  });
}
