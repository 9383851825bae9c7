/*
 * Keeps the store's orders and answers the requests that list, show, build, create, change, delete
 * and restore them. A new order goes from a draft through the refusals into the collection, then
 * takes its goods from stock and gets its first history entry. A change is tried on a copy before
 * stock or the stored order is touched. Whole orders are sent through shown, and lists through
 * listed, which builds on it.
 */
import type { Context } from "hono";
import { records } from "../base/collection";
import { noRights, notFound } from "../base/failures";
import { pageOf } from "../base/paging";
import type { Store } from "../base/store";
import { clients } from "./clients";
import { customStatuses, paymentGateways } from "./dictionaries";
import type { Order } from "./order";
import { applyChanges, type OrderChanges } from "./orderChanges";
import { draftOrder } from "./orderDraft";
import { differencesOf, historyOf, note } from "./orderHistory";
import { putBackIntoStock, takeFromStock } from "./orderLines";
import { refuseIncomplete, refuseWrongChanges } from "./orderRefusals";
import { matchingOrders } from "./orderSearch";
import { seedOrders } from "./orderSeeds";
import { isInView, orderViews } from "./orderViews";
import { adminRoutes, needs, type StoreEnv } from "./session";

export const orders = records<Order>("orders", seedOrders);

export const orderRoutes = adminRoutes();

const mayRead = needs("orders_reading");

orderRoutes.get("/mobile/orders.json", mayRead, (context) => {
  const { store } = context.var;
  // Orders are cut to one page before listed runs, so clients and histories are looked up just for
  // the orders being sent.
  const page = pageOf(context, matchingOrders(context, orders.all(store)));
  return context.json(page.map((order) => listed(store, order)));
});

orderRoutes.get("/orders/:id{\\d+}", mayRead, (context) =>
  context.json(shown(context.var.store, requestedOrder(context))),
);

orderRoutes.get("/order_views.json", ({ var: { store }, json }) =>
  json(
    orderViews.all(store).map((view) => ({
      ...view,
      counter: orders.all(store).filter((order) => isInView(view.id, order)).length,
    })),
  ),
);

/** Computes the sums of an order without saving it. */
orderRoutes.put("/orders/build.json", mayRead, async ({ var: { store }, req, json }) => {
  const { order: changes } = await req.json();
  // An unsaved order has no identity yet, so the fields that saving assigns are taken out of the
  // answer.
  const { id, number, key, created_at, ...unsaved } = shown(store, draftOrder(store, changes));
  return json(unsaved);
});

orderRoutes.post("/orders.json", needs("orders_info_editing"), async ({ var: { store, user }, req, json }) => {
  const changes = await req.json();
  const order = draftOrder(store, changes);
  // Both refusals come before the order is added, so a refused one leaves neither a record nor a
  // change in stock. The empty list says that there are no former lines.
  refuseWrongChanges(store, changes, [], order);
  refuseIncomplete(store, order);
  const { id: _, ...fields } = order;
  const saved = orders.add(store, { ...fields, created_at: new Date().toISOString() });
  // The number and key derive from the id, which exists only after adding: id 5 gives number 1005
  // and a key ending in "ujv", which is 39595 in base 36.
  saved.number = 1000 + saved.id;
  saved.key = `${store.account.id}-${(saved.id * 7919).toString(36)}`;
  takeFromStock(store, saved.order_lines);
  saved.order_changes = [];
  note(store, saved, [store.language === "en" ? "order taken" : "заказ принят"], user.name);
  return json(shown(store, saved));
});

// The rights needed depend on the fields sent and on whose order it is, so they are checked inside
// the handler and not by needs.
orderRoutes.put("/orders/:id{\\d+}", async (context) => {
  const { store } = context.var;
  const order = requestedOrder(context);
  const changes: OrderChanges = await context.req.json();
  for (const right of rightsFor(changes)) refuseUnless(context, right, order);

  // Changes go into a deep copy, so a refusal leaves the stored order as it was, and the two
  // versions can be compared for the history.
  const changed = structuredClone(order);
  applyChanges(store, changed, changes);
  refuseWrongChanges(store, changes, order.order_lines, changed);
  // The former lines go back before the new ones are taken: raising a quantity from 3 to 5 returns
  // 3 and takes 5.
  putBackIntoStock(store, order.order_lines);
  takeFromStock(store, changed.order_lines);
  note(store, order, differencesOf(store, order, changed), context.var.user.name);
  // The note was written to the stored order, not to the copy. Without this line the assignment
  // below would bring back the history from before the change.
  changed.order_changes = order.order_changes;
  return context.json(shown(store, Object.assign(order, changed)));
});

orderRoutes.delete("/orders/:id{\\d+}", (context) => {
  const order = requestedOrder(context);
  refuseUnless(context, "orders_deleting", order);
  const { store, user } = context.var;
  // The record stays in the collection, merely marked, which is what lets the restore route find
  // it again.
  order.archived = true;
  putBackIntoStock(store, order.order_lines);
  note(store, order, [store.language === "en" ? "order deleted" : "заказ удалён"], user.name);
  return context.json({});
});

orderRoutes.post("/orders/restore.json", async (context) => {
  const { store } = context.var;
  const { ids }: { ids: number[] } = await context.req.json();
  // Orders that aren't archived are passed over, so naming one that is still in use takes nothing
  // from stock.
  const restored = ids.map((id) => orders.get(store, id)).filter(({ archived }) => archived);
  for (const order of restored) {
    refuseUnless(context, "orders_deleting", order);
    order.archived = false;
    takeFromStock(store, order.order_lines);
    note(store, order, [store.language === "en" ? "order restored" : "заказ восстановлен"], context.var.user.name);
  }
  return context.json(restored.map((order) => shown(store, order)));
});

/** An order as the app gets it: with its client, which is null once deleted. */
export function shown(store: Store, order: Order) {
  const { client_id, missing = [], ...fields } = order;
  const whole = {
    ...fields,
    order_changes: historyOf(store, order),
    client: clients.find(store, client_id) ?? null,
    fulfillment_status: customStatuses.find(store, order.custom_status.permalink)?.system_status ?? null,
    margin: paymentGateways.find(store, order.payment_gateway_id)?.margin ?? "0.0",
  };
  // Runs last so that it can also remove keys added above. A key named in `missing` is absent from
  // the answer, not null.
  for (const key of missing) delete (whole as Partial<Order>)[key];
  return whole;
}

/** An order in a list: without its lines, its comment and most of its address. */
export function listed(store: Store, order: Order) {
  const { comment, order_lines, ...fields } = shown(store, order);
  if (!fields.shipping_address) return fields;
  const { name, surname, middlename, phone, full_locality_name } = fields.shipping_address;
  return { ...fields, shipping_address: { name, surname, middlename, phone, full_locality_name } };
}

/** A deleted order is found only if the request includes deleted ones. */
function requestedOrder({ var: { store }, req }: Context<StoreEnv, "/:id">): Order {
  const order = orders.get(store, req.param("id"));
  // Without the query parameter, an archived order is answered as if it didn't exist.
  if (order.archived && req.query("with_deleted") !== "true") throw notFound();
  return order;
}

/**
 * Maps each changed field to the right it needs, without repeats: a comment,
 * order_lines_attributes and a coupon together need all three rights.
 */
function rightsFor(changes: OrderChanges) {
  const keys = Object.keys(changes);
  const rights = keys.map((key) => {
    if (key === "order_lines_attributes") return "orders_content_editing";
    return /discounts|coupon|price/.test(key) ? "orders_prices_and_coupons_editing" : "orders_info_editing";
  });
  return new Set(rights);
}

/** Needs the right itself, and the one for unassigned or other people's orders if it isn't the user's own. */
function refuseUnless({ var: { store, user } }: Context<StoreEnv>, right: string, order: Order) {
  const { permissions } = store;
  // Owners and shop admins pass without a look at single permissions or at who is responsible.
  if (permissions.owner || permissions.shop_admin) return;
  const { responsible_user_id: responsible } = order;
  // An order with nobody responsible falls under the permission for unassigned orders, and one
  // held by a colleague under the permission for others' orders.
  const mayEdit =
    responsible === user.id ||
    permissions[responsible ? "assigned_to_others_orders_editing" : "not_assigned_orders_editing"];
  if (!mayEdit || !permissions[right]) throw noRights();
}
