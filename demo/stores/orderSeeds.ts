import { type Town, towns } from "../addresses/towns";
import { many, type Seeding } from "../base/collection";
import { dayShare, daysAgo, hash, type Random } from "../base/random";
import type { Store } from "../base/store";
import { type Client, clients } from "./clients";
import { parcel } from "./delivery";
import { deliveryVariants, paymentGateways, sellsAlone, staffOf } from "./dictionaries";
import { valueMaker } from "./fieldValues";
import { homeAddress } from "./homeAddress";
import { marketplaceStatus, type Stage, statusesOf } from "./marketplaceStatuses";
import { isOdd, makeOdd } from "./oddOrders";
import type { DeliveryInfo, Discount, Order, ShippingAddress } from "./order";
import { seedLines } from "./orderLineSeeds";
import { settleTotals } from "./orderTotals";
import { chosenPoint, chosenShop, servicePoint, shops } from "./pickUpPoints";
import { historyDays, standingOf, supplyAt, supplyDays } from "./supplySchedule";

const counts: Partial<Record<number, number>> = { 1: 12_000, 2: 10_500 };

/** All orders of the store, the oldest first. */
export function seedOrders(seeding: Seeding): Order[] {
  const { store } = seeding;
  const count = counts[store.account.id] ?? 240;
  const make = orderMaker(seeding);
  const ages = agesOf(count);
  return many(count, (id) => {
    const fromLast = count - id;
    const order = make(id, ages[fromLast] ?? historyDays, isOdd(fromLast) || sellsAlone(store));
    if (isOdd(fromLast)) makeOdd(seeding, order, fromLast);
    const supply = order.fulfillment_orders_supply_id;
    if (supply) order.delivery_date = standingOf(supply).deliver_at;
    settleTotals(store, order);
    return order;
  });
}

/** The ages of the orders in days before last midnight, the newest first. */
function agesOf(count: number): number[] {
  // Today's orders came between midnight and now.
  const ordersToday = Math.ceil(count / 800);
  const ages = many(ordersToday, (place) => -dayShare() * (1 - (place - 0.7) / ordersToday));
  const weights = many(historyDays, weightOf);
  const whole = weights.reduce((sum, weight) => sum + weight, 0);
  let reached = 0;
  for (const [index, weight] of weights.entries()) {
    reached += weight;
    const missing = ordersToday + Math.round((reached / whole) * (count - ordersToday)) - ages.length;
    // Spread over the day from 8 p.m. back to 3 a.m.
    for (let place = 0; place < missing; place += 1) ages.push(index + 0.17 + ((place + 0.5) / missing) * 0.7);
  }
  return ages;
}

/** The relative number of orders on a day: the store grows, weekdays differ, and some chance is added. */
const weightOf = (day: number) =>
  (1.4 - day / historyDays / 1.5) * (rhythm[day % 7] ?? 1) * (0.7 + (hash(`day ${day}`) % 60) / 100);
const rhythm = [1.1, 1.2, 1, 0.9, 0.85, 0.8, 1.3];

function orderMaker({ store, random, text }: Seeding) {
  const buyers = clients.all(store);
  const managers = staffOf(store);
  const makeLines = seedLines(store, random);
  const gateways = paymentGateways.all(store);
  const deliveries = deliveryVariants.all(store);
  const valuesOfOrder = valueMaker(store, [3]);
  const valuesOfAddress = valueMaker(store, [1]);
  const makeDelivery = deliveryMaker(store);
  const one = <T>(list: T[]) => list[random.integer(0, list.length - 1)];

  return (id: number, age: number, isOwn: boolean): Order => {
    const service = isOwn || random.chance(0.5) ? null : random.chance(0.5) ? "ozon" : "wildberries";
    const strategy = service && (random.chance(0.75) ? "fbs" : random.chance(0.6) ? "fbo" : "dbs");
    const stage = service ? marketplaceStage(random, age, service) : ownStage(random, age);
    const client = one(buyers);
    const gateway = service ? undefined : one(gateways);
    const delivery = service ? deliveries[3] : one(deliveries);
    const address = addressOf(random, store, client);
    if (!service && random.chance(0.25)) address.fields_values = valuesOfAddress(random, 0.4);
    const info = service || !delivery ? null : makeDelivery(delivery.id, id, address);
    const wish = !service && random.chance(0.4) ? random.integer(9, 18) : null;
    const [source, first_source] = [random.pick(sources), random.pick(sources)];

    return {
      id,
      number: 1000 + id,
      key: `${store.account.id}-${(id * 7919).toString(36)}`,
      created_at: daysAgo(age),
      currency_code: store.account.currency_unit,
      items_price: 0,
      delivery_price: service ? 0 : Number(info?.price ?? delivery?.price ?? 0),
      total_price: 0,
      margin_amount: "0.0",
      archived: random.chance(0.02) && !isOwn && age > 1,
      custom_status: { permalink: random.pick(statusesOf[stage].own) },
      financial_status: service || stage === "received" || random.chance(0.4) ? "paid" : "pending",
      payment_gateway_id: gateway?.id ?? null,
      payment_title: gateway?.title ?? text("Paid at the marketplace", "Оплачен на маркетплейсе"),
      delivery_variant_id: delivery?.id ?? null,
      delivery_title: delivery?.title ?? "",
      delivery_description: delivery?.id === 1 ? text("To the door", "До двери") : "",
      delivery_info: info,
      delivery_date: service || random.chance(0.5) ? dayOf(Math.floor(age) - random.integer(1, 6)) : null,
      delivery_from_hour: wish,
      delivery_from_minutes: wish && random.pick([0, 0, 30]),
      delivery_to_hour: wish && wish + random.integer(2, 4),
      delivery_to_minutes: wish && 0,
      comment: random.chance(0.12) ? random.pick(commentsOf[store.language]) : "",
      manager_comment: random.chance(0.06) ? random.pick(notesOf[store.language]) : "",
      responsible_user_id: random.chance(0.6) ? (one(managers)?.id ?? null) : null,
      client_id: client?.id ?? null,
      shipping_address: address,
      fields_values: !service && random.chance(0.25) ? valuesOfOrder(random, 0.4) : [],
      discounts: service ? [] : discountsOf(random, id, text),
      discount: 0,
      order_lines: makeLines(id, stage),
      first_source,
      first_referer: refererOf(first_source),
      source,
      referer: refererOf(source),
      sales_channel_id: service === "ozon" ? 1 : service === "wildberries" ? 2 : !isOwn && random.chance(0.1) ? 4 : -1,
      external_service: service,
      external_status: service && marketplaceStatus(store, service, stage),
      external_id: service && `${id * 31 + 40_000_000}${service === "ozon" ? "-0001-1" : ""}`,
      fulfillment_strategy: strategy,
      fulfillment_orders_supply_id: strategy === "fbs" ? supplyAt(age, service === "ozon", stage) : null,
    };
  };
}

/** Makes the chosen pick-up point, or the delivery time to the door. */
function deliveryMaker(store: Store) {
  const [shop] = shops(store);
  const points = new Map<Town, DeliveryInfo[]>();
  const text = (en: string, ru: string) => (store.language === "en" ? en : ru);

  return (variantId: number, orderId: number, address: ShippingAddress): DeliveryInfo | null => {
    if (variantId === 2) return shop ? chosenShop(shop) : null;
    if (variantId === 3) return parcel(store, Number(deliveryVariants.get(store, variantId).price));
    if (variantId === 1) {
      return { delivery_interval: { description: text("On the day after the order", "На следующий день") } };
    }
    const town = towns.find((one) => one[store.language] === address.full_locality_name);
    if (!town) return null;
    const near = points.get(town) ?? many(6, (id) => chosenPoint(servicePoint(store, town, id)));
    points.set(town, near);
    return near[orderId % near.length] ?? null;
  };
}

/** Some orders have a discount: in per cent, as an amount, by coupon, or two of them. */
function discountsOf(random: Random, orderId: number, text: Seeding["text"]): Discount[] {
  const kinds = [
    { type_id: 1, discount: 5, description: text("For regular buyers", "Постоянным покупателям") },
    { type_id: 1, discount: 10, description: text("Coupon SUMMER", "Купон SUMMER") },
    { type_id: 2, discount: 300, description: text("Coupon GIFT", "Купон GIFT") },
    { type_id: 2, discount: 150, description: text("For the scratch on the box", "За царапину на коробке") },
  ];
  const chosen = random.chance(0.2) ? kinds.filter(() => random.chance(0.35)).slice(0, 2) : [];
  return chosen.map((kind, index) => ({ id: orderId * 1000 + index + 1, amount: 0, percent: 0, ...kind }));
}

function ownStage(random: Random, age: number): Stage {
  if (age < 0) return random.pick(["new", "new", "accepted"]);
  if (age < 2) return random.pick(["new", "new", "accepted", "accepted", "packed"]);
  if (age < 6) return random.pick(["accepted", "accepted", "packed", "sent", "sent", "cancelled"]);
  if (age < 14) return random.pick(["packed", "sent", "sent", "received", "received", "cancelled"]);
  return random.chance(0.85) ? "received" : random.pick(["cancelled", "cancelled", "returned"]);
}

/** Matches the states of the latest supplies. */
function marketplaceStage(random: Random, age: number, service: "ozon" | "wildberries"): Stage {
  const supply = Math.floor(age / supplyDays);
  const [accepted, packed] = service === "ozon" ? [1, 7] : [2, 4];
  if (age > 0 && random.chance(0.06)) return supply < 8 ? "cancelled" : random.pick(["cancelled", "returned"]);
  if (supply < 1) return "new";
  if (supply <= accepted) return "accepted";
  if (supply <= packed) return "packed";
  return supply < 10 ? "sent" : "received";
}

/** Most orders go to the client's home address. */
function addressOf(random: Random, store: Store, client?: Client): ShippingAddress {
  return {
    ...(client?.default_address ?? homeAddress(store, random)),
    name: client?.name ?? "",
    surname: client?.surname ?? "",
    middlename: client?.middlename ?? "",
    phone: client?.phone ?? "",
    fields_values: [],
  };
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

const notesOf = {
  en: [
    "Talked on the phone, all agreed",
    "Second try of the courier on Friday",
    "Put a sample of the new glaze inside",
  ],
  ru: ["Созвонились, всё согласовано", "Курьер приедет ещё раз в пятницу", "Положить в коробку образец новой ткани"],
} as const;
