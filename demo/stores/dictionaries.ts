/*
 * Holds the reference lists of a store, such as payment gateways, statuses, currencies and sales
 * channels, and serves them to the app. Lists that go out unchanged get their routes from one
 * table at the end; those that are sorted, cut or translated by request have handlers of their
 * own. Other modules pick entries by fixed ids and keys, so these values have to stay in step with
 * the code that uses them.
 */
import { dictionary } from "../base/collection";
import { state } from "../base/state";
import type { Store } from "../base/store";
import { adminRoutes } from "./session";

export const dictionaries = adminRoutes();

/** The people who work in the store, including the signed-in user. */
export const staffOf = (store: Store) =>
  Object.values(state.memberships)
    .filter((one) => one.account_id === store.account.id && !one.denied)
    .flatMap((one) => state.users[one.user_id] ?? []);

dictionaries.get("/mobile_users.json", ({ var: { store }, json }) => json(staffOf(store)));

/**
 * `margin` is a decimal string and can be negative, as it is for invoices.
 */
export const paymentGateways = dictionary("paymentGateways", ({ text }) => [
  { id: 1, title: text("Cash on delivery", "Наличными при получении"), type: "PaymentGateway::Cash", margin: "0.0" },
  { id: 2, title: text("Bank card online", "Картой на сайте"), type: "PaymentGateway::Card", margin: "2.5" },
  {
    id: 3,
    title: text("Instant transfer", "Система быстрых платежей"),
    type: "PaymentGateway::Transfer",
    margin: "0.7",
  },
  {
    id: 4,
    title: text("Invoice for companies", "Счёт для юридических лиц"),
    type: "PaymentGateway::JuridicalPersonBill",
    margin: "-1.5",
  },
]);

/**
 * The delivery routes depend on these ids: 2 brings in the store's own shops, 3 gets a price by
 * weight, 4 and 5 have calculators. `price` is a string and has to be converted before adding:
 * "290.0" + 40 would give "290.040".
 */
export const deliveryVariants = dictionary("deliveryVariants", ({ text }) => [
  { id: 1, title: text("Courier", "Курьер"), type: "DeliveryVariant::Fixed", position: 1, price: "350.0" },
  {
    id: 2,
    title: text("Pick-up", "Самовывоз"),
    type: "DeliveryVariant::PickUp",
    position: 2,
    price: "0.0",
  },
  { id: 3, title: text("Post", "Почта"), type: "DeliveryVariant::Fixed", position: 3, price: "290.0" },
  {
    id: 4,
    title: text(
      "Transport company, to the door or a pick-up point",
      "Транспортной компанией до двери или пункта выдачи",
    ),
    type: "DeliveryVariant::External",
    position: 4,
    price: "480.0",
  },
  {
    id: 5,
    title: text("Parcel lockers", "Постаматы"),
    type: "DeliveryVariant::PickUp",
    position: 5,
    price: "220.0",
  },
]);

/**
 * `variant_price_method_name` is the name of the field of a variant that holds this price, so it
 * has to match `price2` and `price3` there.
 */
export const priceKinds = dictionary("priceKinds", ({ text }) => [
  { id: 1, title: text("Wholesale", "Оптовая"), variant_price_method_name: "price2" },
  { id: 2, title: text("For partners", "Для партнёров"), variant_price_method_name: "price3" },
]);

/** The eight default statuses of every store, and two of its own. */
export const customStatuses = dictionary(
  "customStatuses",
  ({ text }) => [
    { permalink: "new", system_status: "new", title: text("New", "Новый"), color: "#ff5252" },
    { permalink: "accepted", system_status: "accepted", title: text("In progress", "В обработке"), color: "#71b1e4" },
    { permalink: "approved", system_status: "approved", title: text("Approved", "Согласован"), color: "#3095dd" },
    {
      permalink: "waiting-for-engraving",
      system_status: "accepted",
      title: text("Waiting for the engraver", "Ждёт гравировки"),
      color: "#9b59b6",
    },
    { permalink: "packed", system_status: "approved", title: text("Packed", "Упакован"), color: "#e0a100" },
    { permalink: "dispatched", system_status: "dispatched", title: text("Dispatched", "Отгружен"), color: "#53aa57" },
    { permalink: "delivered", system_status: "delivered", title: text("Delivered", "Доставлен"), color: "#10a072" },
    { permalink: "declined", system_status: "declined", title: text("Cancelled", "Отменён"), color: "#adadad" },
    { permalink: "returned", system_status: "returned", title: text("Returned", "Возврат"), color: "#c7aba0" },
    {
      permalink: "returning",
      system_status: "returning",
      title: text("On its way back", "Возвращается"),
      color: "#686A69",
    },
  ],
  "permalink",
);

export const stockCurrencies = dictionary("stockCurrencies", ({ store, text }) => {
  // What one unit of each currency is worth in roubles. The order of the keys also settles the
  // ids: RUB is 1, KZT is 2 and so on.
  const rubles = { RUB: 1, KZT: 0.18, EUR: 92, USD: 84, CNY: 11.6 };
  const titles = {
    RUB: text("Russian rouble", "Российский рубль"),
    KZT: text("Kazakhstani tenge", "Казахстанский тенге"),
    EUR: text("Euro", "Евро"),
    USD: text("US dollar", "Доллар США"),
    CNY: text("Chinese yuan", "Китайский юань"),
  };
  // Rates are relative to the store's own currency. For a store in EUR the dollar gets 84 / 92 =
  // "0.9130" and the euro "1.0000"; for one in KZT the rouble gets 1 / 0.18 = "5.5556". The
  // account's currency must be one of the keys above, or the rates become "NaN" and no currency is
  // the default.
  const own = store.account.currency_unit as keyof typeof rubles;
  return (Object.keys(rubles) as (keyof typeof rubles)[]).map((code, index) => ({
    id: index + 1,
    code,
    title: titles[code],
    exchange_rate: (rubles[code] / rubles[own]).toFixed(4),
    is_default: code === own,
  }));
});

/** The site's currency has no id. */
dictionaries.get("/mobile/options/site_currency.json", ({ var: { store }, json }) => {
  // The fallback is there so that taking the record apart works without a default currency; the
  // answer is then an empty object.
  const { id: _, ...currency } = stockCurrencies.all(store).find((one) => one.is_default) ?? { id: 0 };
  return json(currency);
});

/**
 * The delivery routes compare the country of an address with "RU" or "KZ", so these codes have to
 * keep that form.
 */
export const countries = dictionary("countries", ({ text }) => [
  { id: 1, code: "RU", title: text("Russia", "Россия") },
  { id: 2, code: "KZ", title: text("Kazakhstan", "Казахстан") },
  { id: 3, code: "BY", title: text("Belarus", "Беларусь") },
  { id: 4, code: "AM", title: text("Armenia", "Армения") },
  { id: 5, code: "DE", title: text("Germany", "Германия") },
]);

export const clientTypes = dictionary("clientTypes", () => [
  { id: 1, tarvelo_type: "Client::Individual", enabled: true },
  { id: 2, tarvelo_type: "Client::Juridical", enabled: true },
]);

/** This store sells on its site only, and below cost price. */
export const sellsAlone = ({ account }: Store) => account.id === 3;

/** The site's id is -1. Marketplaces have a key, by which the app finds their logo. */
export const salesChannels = dictionary("salesChannels", ({ store, text }) => {
  // The site bears the title of the store itself, not a fixed name.
  const site = { id: -1, key: "site", title: store.account.title, channel_type_title: text("Website", "Сайт") };
  // New stores and the one that sells alone have no channel but the site, so `marketplacesOf` has
  // no marketplaces to find for them.
  if (store.isNew || sellsAlone(store)) return [site];
  return [
    site,
    { id: 1, key: "ozon", title: "Ozon", channel_type_title: text("Marketplace", "Маркетплейс") },
    { id: 2, key: "wildberries", title: "Wildberries", channel_type_title: text("Marketplace", "Маркетплейс") },
    {
      id: 3,
      key: "yandex_market",
      title: text("Market", "Маркет"),
      channel_type_title: text("Marketplace", "Маркетплейс"),
    },
    { id: 4, key: "vk", title: "VK", channel_type_title: text("Social network", "Социальная сеть") },
  ];
});

// Ascending ids put the site first, as its -1 is below the ids of the other channels.
dictionaries.get("/mobile/sales_channels.json", ({ var: { store }, json }) =>
  json(salesChannels.all(store).sort((a, b) => a.id - b.id)),
);

// These ids are text keys, unlike the numeric ids of `salesChannels`. The list doesn't depend on
// the channels the store has: Ozon is offered to a store that already sells there. The language
// affects one title.
dictionaries.get("/mobile/sales_channels/available_to_create.json", ({ var: { store }, json }) => {
  const text = (english: string, russian: string) => (store.language === "en" ? english : russian);
  return json([
    { id: "ozon", title: "Ozon", path: "/admin2/sales_channels/ozon/new" },
    { id: "wildberries", title: "Wildberries", path: "/admin2/sales_channels/wildberries/new" },
    { id: "avito", title: "Avito", path: "/admin2/sales_channels/avito/new" },
    {
      id: "telegram",
      title: text("Shop in Telegram", "Магазин в Telegram"),
      path: "/admin2/sales_channels/telegram/new",
    },
  ]);
});

/** The names come in the requested language. */
dictionaries.get("/mobile/options/units_info.json", ({ req, json }) =>
  json(
    units.map(([key, english, russian, precision]) => ({
      key,
      title: req.query("lang") === "ru" ? russian : english,
      precision,
    })),
  ),
);

/**
 * The keys are the values of a product's `unit`. The last number is the precision, and the initial
 * quantities keep within it: 12.375 for "kgm" with 3, 148.5 for "mtr" with 2. The route above
 * reads this constant when a request comes, so it may stand below it.
 */
const units: [key: string, english: string, russian: string, precision: number][] = [
  ["pce", "pcs", "шт", 0],
  ["set", "set", "компл.", 0],
  ["kgm", "kg", "кг", 3],
  ["grm", "g", "г", 0],
  ["mtr", "m", "м", 2],
  ["ltr", "l", "л", 2],
];

/** The sales channels that have reviews. */
export const marketplacesOf = (store: Store) =>
  salesChannels.all(store).filter(({ channel_type_title }) => /market|маркет/i.test(channel_type_title));

/**
 * The object reads these constants at once, when the module loads, so it must stay below all of
 * them. The records go out as they are; here the currencies keep their ids, unlike in the route
 * for the site's currency.
 */
const lists = {
  "/mobile/options/payment_gateways.json": paymentGateways,
  "/mobile/options/delivery_variants.json": deliveryVariants,
  "/mobile/options/price_kinds.json": priceKinds,
  "/custom_statuses.json": customStatuses,
  "/mobile/options/stock_currencies.json": stockCurrencies,
  "/mobile/options/account_countries.json": countries,
  "/mobile/options/client_types.json": clientTypes,
};

// `all` is taken off its dictionary and called on its own, so it mustn't depend on `this`. Each
// handler keeps the `all` of its own round.
for (const [path, { all }] of Object.entries(lists)) {
  dictionaries.get(path, ({ var: { store }, json }) => json(all(store)));
}
