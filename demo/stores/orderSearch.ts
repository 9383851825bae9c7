import type { Context } from "hono";
import { found, listIn } from "../base/paging";
import type { Store } from "../base/store";
import { clients } from "./clients";
import type { Order } from "./order";
import { isClosed, isInView } from "./orderViews";
import type { StoreEnv } from "./session";

/** Finds the orders for a query: by a text, by client, or by the filters of the list. */
export function matchingOrders(context: Context<StoreEnv>, orders: Order[]): Order[] {
  const { q, client_id, sort, sort_order } = context.req.query();
  if (!q && !client_id) return inOrder(orders.filter(filterOf(context)), sort, sort_order);
  const isAsked = (order: Order) => !order.archived && (!client_id || order.client_id === Number(client_id));
  return inOrder(found(orders.filter(isAsked), q, textsOf(context.var.store)));
}

const textsOf =
  (store: Store) =>
  ({ number, external_id, client_id, shipping_address: { surname, name, middlename, phone } }: Order) => [
    `№${number}`,
    surname,
    name,
    middlename,
    phone,
    clients.find(store, client_id)?.email,
    external_id,
  ];

function filterOf(context: Context): (order: Order) => boolean {
  const { deleted, financial_status, status, sales_channel_id, responsible_user_id, view_id } = context.req.query();
  const oneOf = (key: string) => {
    const allowed = new Set(listIn(context, key));
    return (value: unknown) => !allowed.size || allowed.has(String(value));
  };
  const isDelivery = oneOf("delivery_variant");
  const isStatus = oneOf("custom_status");
  const isPayment = oneOf("payment_gateway_id");
  return (order) =>
    order.archived === (deleted === "true") &&
    isDelivery(order.delivery_variant_id) &&
    isStatus(order.custom_status.permalink) &&
    isPayment(order.payment_gateway_id) &&
    (!financial_status || order.financial_status === financial_status) &&
    (!sales_channel_id || order.sales_channel_id === Number(sales_channel_id)) &&
    (!responsible_user_id || order.responsible_user_id === Number(responsible_user_id)) &&
    (!view_id || isInView(Number(view_id), order)) &&
    (status === "open" ? !isClosed(order) : status !== "closed" || isClosed(order));
}

/** Orders without the sorted value come last; equal ones are sorted newest first. */
function inOrder(orders: Order[], sort = "number", direction = "desc"): Order[] {
  const sign = direction === "asc" ? 1 : -1;
  const keyOf = sortKeys[sort] ?? sortKeys.number;
  const keyed = orders.map((order) => ({ order, key: keyOf(order) }));
  keyed.sort((a, b) => {
    if (a.key === null || b.key === null) return Number(a.key === null) - Number(b.key === null) || newer(a, b);
    return sign * (a.key - b.key) || newer(a, b);
  });
  return keyed.map(({ order }) => order);
}

const newer = (a: { order: Order }, b: { order: Order }) => b.order.number - a.order.number;

const sortKeys: { number: SortKey; [sort: string]: SortKey | undefined } = {
  number: ({ number }) => number,
  total_price: ({ total_price }) => total_price,
  delivery_date: ({ delivery_date }) => (delivery_date ? Number(delivery_date.replaceAll("-", "")) : null),
};

type SortKey = (order: Order) => number | null;
