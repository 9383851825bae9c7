import type { Store } from "../base/store";
import type { Order, OrderLine } from "../stores/order";
import { orders } from "../stores/orders";
import { variants } from "../stores/products";
import { dayOf, type Scope } from "./scope";

export type Outcome = "delivered" | "returned" | "cancelled";

/** An order as the figures see it. */
export interface Sale {
  order: Order;
  /** The day on which it was placed. */
  ordered: string;
  /** How it ended, and on which day; null while it is under way. */
  outcome: Outcome | null;
  closed: string | null;
  quantity: number;
}

/** All orders of the scope's channel and scheme, whatever their date. Deleted ones don't count, nor other currencies. */
export function salesIn(store: Store, { sales_channel_id, fulfillment_strategy }: Scope): Sale[] {
  const today = Date.now();
  return orders
    .all(store)
    .filter(
      (order) =>
        !order.archived &&
        order.currency_code === store.account.currency_unit &&
        (!sales_channel_id || order.sales_channel_id === Number(sales_channel_id)) &&
        (!fulfillment_strategy || order.fulfillment_strategy === fulfillment_strategy),
    )
    .map((order) => {
      const outcome = outcomes[order.custom_status.permalink] ?? null;
      const moment = Date.parse(order.created_at);
      return {
        order,
        ordered: order.created_at.slice(0, 10),
        outcome,
        closed: outcome && dayOf(Math.min(today, moment + daysUnderWay(order, outcome) * 86_400_000)),
        quantity: order.order_lines.reduce((sum, { quantity }) => sum + quantity, 0),
      };
    });
}

const outcomes: Partial<Record<string, Outcome>> = {
  delivered: "delivered",
  declined: "cancelled",
  returned: "returned",
};

function daysUnderWay({ id, external_service }: Order, outcome: Outcome) {
  if (outcome === "cancelled") return 1;
  return external_service ? 14 + (id % 7) : 4 + (id % 3);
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
export type Expense = (typeof expenses)[number];

export interface SoldLine extends Record<Expense, number> {
  line: OrderLine;
  /** Its part of what the whole order comes to, so that lines add up to their orders. */
  price: number;
}

/** What the lines of a closed order brought and cost. */
export function linesOf(store: Store, { order, outcome }: Sale): SoldLine[] {
  const { external_service: service, items_price, total_price, delivery_price } = order;
  const tariffs = store.account.currency_unit === "KZT" ? 6 : 1;
  return order.order_lines.map((line) => {
    const part = items_price ? (line.sale_price * line.quantity) / items_price : 0;
    const price = part * total_price;
    const sold = outcome === "delivered" ? 1 : 0;
    const isSent = outcome !== "cancelled";
    return {
      line,
      price,
      cost_price: sold * line.quantity * Number(variants.find(store, line.variant_id)?.cost_price ?? 0),
      delivery: isSent ? (service ? 65 * tariffs * line.quantity : part * delivery_price) : 0,
      reverse_delivery: outcome === "returned" ? 50 * tariffs * line.quantity : 0,
      fulfillment: isSent && order.fulfillment_strategy === "fbo" ? 25 * tariffs * line.quantity : 0,
      acquiring: sold * price * 0.015,
      promotion: promotionOf(order) * part,
      commission: service ? sold * price * (service === "ozon" ? 0.15 : 0.19) : 0,
      penalties: service && order.id % 70 === 0 ? 200 * tariffs * part : 0,
    };
  });
}

/** Two of three marketplace orders come from advertising. */
export const isAdvertised = ({ external_service, id }: Order) => external_service !== null && id % 3 > 0;

export const promotionOf = (order: Order) =>
  isAdvertised(order) ? order.total_price * (0.03 + (order.id % 9) / 100) : 0;
