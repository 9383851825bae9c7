import { many } from "../base/collection";
import { daysAgo, type Random } from "../base/random";
import type { Store } from "../base/store";
import { type Client, clients } from "./clients";
import { parcel, shops } from "./delivery";
import { deliveryVariants, paymentGateways, staffOf } from "./dictionaries";
import { fields } from "./fields";
import type { Product, Variant } from "./goods";
import { homeAddress } from "./homeAddress";
import { marketplaceStatus, type Stage, statusesOf } from "./marketplaceStatuses";
import type { DeliveryInfo, FieldValue, Order, ShippingAddress } from "./order";
import { lineOf } from "./orderLines";
import { settleTotals } from "./orderTotals";
import { parts, products, variants } from "./products";

interface Seeding {
  store: Store;
  random: Random;
  text: (english: string, russian: string) => string;
}

const counts: Partial<Record<number, number>> = { 1: 12_000, 2: 10_500 };
const historyDays = 400;

/** The store's whole history, the oldest order first. */
export function seedOrders(seeding: Seeding): Order[] {
  const { store } = seeding;
  const count = counts[store.account.id] ?? 240;
  const make = orderMaker(seeding);
  const orders = many(count, (id) => make(id, momentOf((1 - (id - 0.5) / count) * historyDays)));
  makeOddOnes(seeding, orders);
  return orders;
}

/** In days ago; of each day's orders the first comes at three in the morning, the last before eight in the evening. */
function momentOf(age: number) {
  const day = Math.ceil(age);
  return day - 0.125 - (day - age) * 0.7;
}

function orderMaker({ store, random, text }: Seeding) {
  const buyers = clients.all(store);
  const managers = staffOf(store);
  const goods = goodsOnSale(store);
  const gateways = paymentGateways.all(store);
  const deliveries = deliveryVariants.all(store);
  const filledIn = (destiny: number, kind: string, value: string): FieldValue[] => {
    const field = fields.all(store).find((one) => one.destiny === destiny && one.type === `Field::${kind}`);
    return field ? [{ id: 1, field_id: field.id, value }] : [];
  };
  const one = <T>(list: T[]) => list[random.integer(0, list.length - 1)];

  return (id: number, age: number): Order => {
    const service = random.chance(0.5) ? null : random.chance(0.5) ? "ozon" : "wildberries";
    const strategy = service && (random.chance(0.75) ? "fbs" : random.chance(0.6) ? "fbo" : "dbs");
    const stage = service ? marketplaceStage(random, age) : ownStage(random, age);
    const client = one(buyers);
    const gateway = service ? undefined : one(gateways);
    const delivery = service ? deliveries[3] : one(deliveries.slice(0, 4));
    const wish = !service && random.chance(0.4) ? random.integer(9, 18) : null;
    const [source, first_source] = [random.pick(sources), random.pick(sources)];

    const order: Order = {
      id,
      number: 1000 + id,
      key: `${store.account.id}-${(id * 7919).toString(36)}`,
      created_at: daysAgo(age),
      currency_code: store.account.currency_unit,
      items_price: 0,
      delivery_price: service ? 0 : Number(delivery?.price ?? 0),
      total_price: 0,
      margin_amount: "0.0",
      archived: random.chance(0.02),
      custom_status: { permalink: random.pick(statusesOf[stage].own) },
      financial_status: service || stage === "received" || random.chance(0.4) ? "paid" : "pending",
      payment_gateway_id: gateway?.id ?? null,
      payment_title: gateway?.title ?? text("Paid at the marketplace", "Оплачен на маркетплейсе"),
      delivery_variant_id: delivery?.id ?? null,
      delivery_title: delivery?.title ?? "",
      delivery_description: delivery?.id === 1 ? text("To the door", "До двери") : "",
      delivery_info: service ? null : deliveryInfoOf(store, delivery?.id),
      delivery_date: service || random.chance(0.5) ? dayOf(Math.floor(age) - random.integer(1, 6)) : null,
      delivery_from_hour: wish,
      delivery_from_minutes: wish && random.pick([0, 0, 30]),
      delivery_to_hour: wish && wish + random.integer(2, 4),
      delivery_to_minutes: wish && 0,
      comment: random.chance(0.12) ? random.pick(commentsOf[store.language]) : "",
      manager_comment: random.chance(0.06)
        ? text("Talked on the phone, all agreed", "Созвонились, всё согласовано")
        : "",
      responsible_user_id: random.chance(0.6) ? (one(managers)?.id ?? null) : null,
      client_id: client?.id ?? null,
      shipping_address: {
        ...addressOf(random, store, client),
        fields_values: id % 4 === 0 ? filledIn(1, "TextField", "24#") : [],
      },
      fields_values: id % 6 === 0 ? filledIn(3, "TextArea", text("For Rosamund", "Любимой бабушке")) : [],
      discounts: [],
      discount: 0,
      order_lines: linesOf(id, random, goods),
      order_changes: [
        { id: 1, created_at: daysAgo(age), full_description: text("The order has come in", "Заказ оформлен") },
      ],
      first_source,
      first_referer: refererOf(first_source),
      source,
      referer: refererOf(source),
      sales_channel_id: service === "ozon" ? 1 : service === "wildberries" ? 2 : random.chance(0.05) ? 4 : -1,
      external_service: service,
      external_status: service && marketplaceStatus(store, service, stage),
      external_id: service && `${id * 31 + 40_000_000}${service === "ozon" ? "-0001-1" : ""}`,
      fulfillment_strategy: strategy,
      fulfillment_orders_supply_id: strategy === "fbs" ? supplyAt(age, service === "ozon", stage) : null,
    };
    if (!service && random.chance(0.15)) {
      const description = text("For regular buyers", "Постоянным покупателям");
      order.discounts.push({ id, type_id: 1, discount: random.pick([5, 10]), amount: 0, percent: 0, description });
    }
    settleTotals(store, order);
    return order;
  };
}

/** Where the buyer fetches the order, or how long the parcel takes. */
function deliveryInfoOf(store: Store, variantId?: number): DeliveryInfo | null {
  const [shop] = shops(store);
  if (variantId === 2 && shop) {
    const { id, title_translations, description_translations, address, price } = shop;
    const [title, description] = [title_translations[0], description_translations[0]];
    return { outlet: { external_id: id, title, description, address }, price: Number(price) };
  }
  return variantId === 3 ? parcel(store, Number(deliveryVariants.get(store, variantId).price)) : null;
}

function ownStage(random: Random, age: number): Stage {
  if (age < 2) return random.pick(["new", "new", "new", "accepted"]);
  if (age < 6) return random.pick(["new", "accepted", "accepted", "packed", "sent", "cancelled"]);
  if (age < 14) return random.pick(["packed", "sent", "sent", "received", "received", "cancelled"]);
  return random.chance(0.85) ? "received" : random.pick(["cancelled", "cancelled", "returned"]);
}

const supplyDays = 4;

/** Each marketplace gets a supply every few days; what came last lies in none yet. Ozon takes cancelled orders out. */
function supplyAt(age: number, isOzon: boolean, stage: Stage): number | null {
  if (age < supplyDays || (isOzon && stage === "cancelled")) return null;
  return Math.floor((historyDays - age) / supplyDays) * 2 + (isOzon ? 1 : 2);
}

function marketplaceStage(random: Random, age: number): Stage {
  if (random.chance(0.06)) return age < supplyDays * 5 ? "cancelled" : random.pick(["cancelled", "returned"]);
  if (age < supplyDays) return "new";
  if (age < supplyDays * 2) return "accepted";
  if (age < supplyDays * 3) return "packed";
  return age < supplyDays * 5 ? "sent" : "received";
}

type Goods = [Product, Variant, parts: [Product, Variant, number][]][];

function goodsOnSale(store: Store): Goods {
  const partsOf = new Map<number, [Product, Variant, number][]>();
  for (const { bundle_id, product_id, variant_id, quantity } of parts.all(store)) {
    const held = partsOf.get(bundle_id) ?? [];
    held.push([products.get(store, product_id), variants.get(store, variant_id), quantity]);
    partsOf.set(bundle_id, held);
  }
  return variants.all(store).flatMap((variant) => {
    const product = products.get(store, variant.product_id);
    const isSold = product.currency_code === store.account.currency_unit;
    return isSold ? [[product, variant, partsOf.get(product.id) ?? []]] : [];
  });
}

/** A bundle is sold as its parts. */
function linesOf(orderId: number, random: Random, goods: Goods) {
  const chosen = many(random.pick([1, 1, 1, 2, 2, 3, 5]), () => {
    const [product, variant, content] = goods[random.integer(0, goods.length - 1)] ?? [];
    if (!product || !variant) return [];
    if (!content?.length) return [lineOf(0, product, variant, random.pick([1, 1, 1, 2, 4]))];
    return content.map((part) => ({ ...lineOf(0, ...part), bundle_id: product.id }));
  });
  return chosen.flat().map((line, index) => Object.assign(line, { id: orderId * 1000 + index + 1 }));
}

/** Most buyers have it brought home. */
function addressOf(random: Random, store: Store, client?: Client): ShippingAddress {
  return {
    ...(client?.default_address ?? homeAddress(store, random)),
    name: client?.name ?? "",
    surname: client?.surname ?? "",
    middlename: client?.middlename ?? "",
    phone: client?.phone ?? "",
  };
}

/** What is out of the ordinary stands among the newest orders, to be seen when the app is tried out. */
function makeOddOnes({ store, text }: Seeding, orders: Order[]) {
  const oddities: ((order: Order) => void)[] = [
    (order) => {
      order.shipping_address.surname = "Константинопольская-Преображенская";
      order.shipping_address.name = "Александра-Виктория";
      order.shipping_address.middlename = "Вячеславовна";
    },
    (order) => {
      order.client_id = null;
      order.comment = text("The buyer's record was deleted", "Карточка покупателя удалена");
    },
    (order) => {
      order.currency_code = "PTS";
    },
    (order) => {
      const [line] = order.order_lines;
      const goods = variants.all(store).slice(0, 100);
      if (line)
        order.order_lines = goods.map((variant, index) =>
          lineOf(line.id + index, products.get(store, variant.product_id), variant, 1),
        );
    },
    (order) => {
      order.shipping_address.phone = "";
      order.shipping_address.name = "";
      order.shipping_address.surname = "";
      order.shipping_address.middlename = "";
    },
    (order) => {
      order.delivery_date = null;
      order.delivery_from_hour = 0;
      order.delivery_to_hour = 0;
    },
    (order) => {
      order.order_lines = [];
    },
    (order) => {
      order.custom_status = { permalink: "a-status-that-was-deleted" };
    },
  ];
  const newest = orders.filter(({ external_service, archived }) => !external_service && !archived).slice(-20);
  for (const [index, makeOdd] of oddities.entries()) {
    const order = newest[index * 2];
    if (!order) continue;
    makeOdd(order);
    settleTotals(store, order);
  }
}

const dayOf = (age: number) => daysAgo(age).slice(0, 10);

const sources = ["google", "yandex", "vk", "direct"] as const;
const refererOf = (source: string) => (source === "direct" ? "" : `https://${source}.example/`);

const commentsOf = {
  en: [
    "Please call half an hour before you come",
    "It is a present: no price tags inside, please",
    "The bell does not work, knock loudly",
    "If the blue one is sold out, take any other colour, but call me first, because my daughter is very particular about it",
  ],
  ru: [
    "Позвоните за полчаса до приезда",
    "Это подарок: пожалуйста, без ценников",
    "Домофон не работает, наберите меня",
    "Если синей уже нет, подойдёт любая другая, но сначала позвоните: дочка очень трепетно относится к цвету",
  ],
} as const;
