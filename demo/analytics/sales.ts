import type { Store } from "../base/store";
import type { Order, OrderLine } from "../stores/order";
import { orders } from "../stores/orders";
import { variants } from "../stores/products";
import { dayOf, type Scope, today } from "./scope";

export type Outcome = "delivered" | "returned" | "cancelled";

/** An order with the days that matter for the figures. */
export interface Sale {
  order: Order;
  /** The day when it was placed. */
  ordered: number;
  /** How it was closed; null while it is open. `closed` is the day of that. */
  outcome: Outcome | null;
  closed: number | null;
}

/** All orders of a channel and a scheme, except deleted ones and those in a currency other than the store's. */
export function salesOf(store: Store, { channelId, scheme }: Pick<Scope, "channelId" | "scheme">): Sale[] {
  const now = today();
  const sales: Sale[] = [];
  for (const order of orders.all(store)) {
    if (order.archived || order.currency_code !== store.account.currency_unit) continue;
    if (channelId !== null && order.sales_channel_id !== channelId) continue;
    if (scheme !== null && schemeOf(order) !== scheme) continue;
    const ordered = dayOf(order.created_at);
    const outcome = outcomes[order.custom_status.permalink] ?? null;
    sales.push({
      order,
      ordered,
      outcome,
      closed: outcome && Math.min(now, ordered + daysUnderWay(order, outcome, now - ordered)),
    });
  }
  return sales;
}

/** The store delivers orders of its own website itself, which marketplaces call "dbs". */
export const schemeOf = ({ fulfillment_strategy }: Order) => fulfillment_strategy ?? "dbs";

const outcomes: Partial<Record<string, Outcome>> = {
  delivered: "delivered",
  declined: "cancelled",
  returned: "returned",
};

/** Days from the order to its outcome. */
function daysUnderWay({ id, external_service }: Order, outcome: Outcome, age: number) {
  if (outcome === "cancelled") return 1;
  if (external_service) return 20;
  return age < 14 || id % 5 < 2 ? 6 : 14;
}

export const expenses = [
  "cost_price",
  "delivery",
  "reverse_delivery",
  "fulfillment",
  "acquiring",
  "promotion",
  "commission",
  "penalties",
] as const;
export type Expenses = Record<(typeof expenses)[number], number>;

/** Written out for speed: a loop over the names takes ten times as long, and a year has some 30,000 lines. */
export function addExpenses(sums: Expenses, more: Expenses) {
  sums.cost_price += more.cost_price;
  sums.delivery += more.delivery;
  sums.reverse_delivery += more.reverse_delivery;
  sums.fulfillment += more.fulfillment;
  sums.acquiring += more.acquiring;
  sums.promotion += more.promotion;
  sums.commission += more.commission;
  sums.penalties += more.penalties;
}

interface SoldLine extends Expenses {
  line: OrderLine;
  /** The line's share of the order's total price, discounts and delivery included. */
  price: number;
}

/** The income and expenses of the lines of an order with this outcome. */
export function linesOf(store: Store, order: Order, outcome: Outcome): SoldLine[] {
  const { external_service: service, items_price, total_price, delivery_price } = order;
  const tariffs = store.account.currency_unit === "KZT" ? 6 : 1;
  const isSold = outcome === "delivered";
  const isSent = outcome !== "cancelled";
  return order.order_lines.map((line) => {
    const part = items_price ? (line.sale_price * line.quantity) / items_price : 0;
    const price = part * total_price;
    return {
      line,
      price,
      cost_price: isSold ? line.quantity * Number(variants.find(store, line.variant_id)?.cost_price ?? 0) : 0,
      delivery: isSent ? (service ? 65 * tariffs * line.quantity : part * delivery_price) : 0,
      reverse_delivery: outcome === "returned" ? 50 * tariffs * line.quantity : 0,
      fulfillment: isSent && order.fulfillment_strategy === "fbo" ? 25 * tariffs * line.quantity : 0,
      acquiring: isSold ? price * 0.015 : 0,
      promotion: promotionOf(order) * part,
      commission: isSold && service ? price * (service === "ozon" ? 0.15 : 0.19) : 0,
      penalties: service && order.id % 70 === 0 ? 200 * tariffs * part : 0,
    };
  });
}

/** Two of three marketplace orders count as results of advertising. */
export const isAdvertised = ({ external_service, id }: Order) => external_service !== null && id % 3 > 0;

export const promotionOf = (order: Order) =>
  isAdvertised(order) ? order.total_price * (0.03 + (order.id % 9) / 100) : 0;
