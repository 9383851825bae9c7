/*
 * Works out how an order that is still being edited can be delivered. The first route turns the
 * posted changes into a draft order, prices the variants by its weight and then narrows them down
 * by its address. The second needs just the town and the chosen variant from the body, and lists
 * the points where the order can be picked up.
 */
import { towns } from "../addresses/towns";
import { hostOf } from "../base/hosts";
import type { Store } from "../base/store";
import { deliveryVariants } from "./dictionaries";
import { draftOrder } from "./orderDraft";
import { servicePoints, shops } from "./pickUpPoints";
import { adminRoutes, needs } from "./session";

/** Delivery options and pick-up points for an order that isn't saved yet. */
export const deliveryRoutes = adminRoutes();

const mayRead = needs("orders_reading");

/** Delivery services that compute their own prices. The app can ask only those with "v2". */
const calculators: Partial<Record<number, { path: string; api_version: string }>> = {
  4: { path: "delivery/prices", api_version: "v2" },
  5: { path: "delivery/old_prices", api_version: "v1" },
};

deliveryRoutes.post("/orders/delivery_variants.json", mayRead, async ({ var: { store }, req, json }) => {
  const { order: changes } = await req.json();
  const { shipping_address, order_lines } = draftOrder(store, changes);
  // Weights are decimal strings: two pieces of "0.4" and one of "1.5" make 2.3.
  const weight = order_lines.reduce((sum, line) => sum + Number(line.weight) * line.quantity, 0);
  // Post costs its own price plus 40 for each unit of weight begun: 290 and a weight of 2.3 give
  // 290 + 3 × 40 = 410.
  const offers = deliveryVariants.all(store).map((variant) => {
    const calculator = calculators[variant.id];
    return {
      ...variant,
      external_url: calculator ? `http://${hostOf("outside")}/${calculator.path}` : null,
      api_version: calculator?.api_version ?? null,
      delivery_info: variant.id === 3 ? parcel(store, Number(variant.price) + Math.ceil(weight) * 40) : null,
    };
  });
  // Must come before the check of the town: an order without delivery may have no town and would
  // get an empty list instead of pick-up.
  if (shipping_address.no_delivery) return json(offers.filter(({ id }) => id === 2));
  if (!shipping_address.full_locality_name) return json([]);
  // An address without a country counts as far too, which leaves the post and the transport
  // company.
  const isFar = shipping_address.country !== nearCountry(store);
  return json(isFar ? offers.filter(({ id }) => id === 3 || id === 4) : offers);
});

deliveryRoutes.put("/orders/delivery_sources.json", mayRead, async ({ var: { store }, req, json }) => {
  const { order } = await req.json();
  const locality = order.shipping_address_attributes?.full_locality_name;
  // The name has to equal the town's Russian or English one exactly.
  const town = towns.find((one) => locality && [one.ru, one.en].includes(locality));
  const points = town ? servicePoints(store, town) : [];
  // The store's own shops come with variant 2 whatever the town, even an unknown one.
  return json(order.delivery_variant_id === 2 ? [...shops(store), ...points] : points);
});

const nearCountry = ({ account }: Store) => (account.currency_unit === "KZT" ? "KZ" : "RU");

export const parcel = ({ language }: Store, price: number) => ({
  title: language === "en" ? "Post, first class" : "Почта, первый класс",
  description: language === "en" ? "Handed over against a signature" : "Вручение под подпись",
  price,
  delivery_interval: { description: language === "en" ? "3 to 8 days" : "от 3 до 8 дней" },
});
