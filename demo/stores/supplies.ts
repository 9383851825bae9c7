/*
 * Groups marketplace orders into supplies and takes them from packing to shipment. An order points
 * to its supply through `fulfillment_orders_supply_id`, so a supply's sum, count and order ids are
 * worked out from the orders for each answer. Routes check the chosen orders, `attach` links them,
 * and `moveOrders` changes their status as the supply advances. `complete` and the timers from
 * `later` carry out the steps that happen on the marketplace's side.
 */
import type { Context } from "hono";
import { records } from "../base/collection";
import { fieldErrors, noRights } from "../base/failures";
import { later } from "../base/later";
import { listIn, pageOf, sorted } from "../base/paging";
import { daysAgo } from "../base/random";
import { refusals } from "../base/refusals";
import type { Store } from "../base/store";
import { marketplaceStatus, type Stage, statusesOf } from "./marketplaceStatuses";
import type { Order } from "./order";
import { note, statusChange } from "./orderHistory";
import { listed, orders } from "./orders";
import { adminRoutes, needs, type StoreEnv } from "./session";
import { dateIn, standingOf } from "./supplySchedule";

/** A supply has no list of orders: each order names its supply. */
export interface Supply {
  id: number;
  number: number;
  status: "new" | "completed" | "shipped";
  mirror_supply_type: "Wildberries::Supply" | "OzonSupply";
  created_at: string;
  deliver_at: string | null;
  sales_channel_id: number;
  act: { id: number; status: string } | null;
}

/**
 * The initial supplies are derived from the orders that already name one, with the highest id
 * first. The first order of a group decides the marketplace and the sales channel, and the last
 * one gives the date of creation. Supply 7 gets number 507 and, if it has an act, act id 70.
 */
export const supplies = records<Supply>("supplies", ({ store }) =>
  [...ordersBySupply(store)]
    .sort(([a], [b]) => b - a)
    .map(([id, group]) => {
      const { status, act, deliver_at } = standingOf(id);
      return {
        id,
        number: 500 + id,
        status,
        mirror_supply_type: group[0]?.external_service === "ozon" ? "OzonSupply" : "Wildberries::Supply",
        created_at: group.at(-1)?.created_at ?? daysAgo(0),
        deliver_at,
        sales_channel_id: group[0]?.sales_channel_id ?? 0,
        act: act ? { id: id * 10, status: act } : null,
      };
    }),
);

export const supplyRoutes = adminRoutes();

// These must be registered before the routes below, since Hono runs handlers in the order of
// registration. The second path doesn't cover the first, so both are listed.
for (const path of ["/mobile/supplies.json", "/mobile/supplies/*"]) {
  supplyRoutes.use(path, needs("backoffice_marketplaces"));
}

supplyRoutes.get("/mobile/supplies.json", (context) => {
  const { store } = context.var;
  const { sales_channel_id, sort_by = "created_at", sort_order = "desc" } = context.req.query();
  const statuses = listIn(context, "supply_statuses");
  // Groups the orders once for the whole list, instead of going through all orders again for each
  // supply.
  const content = ordersBySupply(store);
  const matching = supplies
    .all(store)
    .filter((supply) => !sales_channel_id || supply.sales_channel_id === Number(sales_channel_id))
    .filter((supply) => !statuses.length || statuses.includes(supply.status))
    .map((supply) => withContent(supply, content.get(supply.id)));
  // Sorting comes after `withContent`, so the derived fields, such as `orders_count`, can be sort
  // keys too.
  return context.json(pageOf(context, sorted(matching, sort_by as keyof (typeof matching)[number], sort_order)));
});

supplyRoutes.post("/mobile/supplies.json", (context) => {
  const { store } = context.var;
  // The middleware above lets in any level of this right; creating a supply takes "full".
  if (store.permissions.backoffice_marketplaces !== "full") throw noRights();
  const sales_channel_id = Number(context.req.query("sales_channel_id"));
  const chosen = chosenOrders(context);
  // Has to come before `supplies.add`, or a refused request would leave an empty supply behind.
  refuseUnlessAttachable(store, chosen, sales_channel_id);
  // The first order stands for all of them here: they have been checked to belong to one sales
  // channel.
  const isOzon = chosen[0]?.external_service === "ozon";
  const supply = supplies.add(store, {
    number: 0,
    status: "new",
    mirror_supply_type: isOzon ? "OzonSupply" : "Wildberries::Supply",
    created_at: new Date().toISOString(),
    deliver_at: dateIn(1),
    sales_channel_id,
    act: null,
  });
  // The number depends on the id, which the supply has only once it is added, hence the 0 above.
  // Id 12 gives number 512.
  supply.number = 500 + supply.id;
  attach(store, supply, chosen);
  return context.json(whole(store, supply));
});

supplyRoutes.get("/mobile/supplies/attachable_orders.json", ({ var: { store }, req, json }) => {
  const { supply_id, sales_channel_id } = req.query();
  // For an existing supply its own channel counts, and the one in the query is ignored.
  const channel = supply_id ? supplies.get(store, supply_id).sales_channel_id : Number(sales_channel_id);
  // `filter` makes a new array, so reversing it below doesn't disturb the stored orders.
  const free = orders.all(store).filter((order) => isAttachable(order, channel));
  return json(free.reverse().map((order) => listed(store, order)));
});

supplyRoutes.get("/mobile/supplies/:id{\\d+}", (context) =>
  context.json(whole(context.var.store, requestedSupply(context))),
);

supplyRoutes.get("/mobile/supplies/:id{\\d+}/orders.json", (context) => {
  const { store } = context.var;
  return context.json(ordersOf(store, requestedSupply(context)).map(listedInSupply));
});

supplyRoutes.patch("/mobile/supplies/:id{\\d+}/attach_orders.json", (context) => {
  const { store } = context.var;
  const supply = requestedSupply(context);
  const chosen = chosenOrders(context);
  // Once a supply is no longer "new", its channel is replaced by 0, so that orders of a channel
  // with any other id are refused and the contents stay fixed.
  refuseUnlessAttachable(store, chosen, supply.status === "new" ? supply.sales_channel_id : 0);
  attach(store, supply, chosen);
  return context.json(whole(store, supply));
});

/** The orders are packed. A Wildberries supply is complete then, an Ozon one needs an act first. */
supplyRoutes.patch("/mobile/supplies/:id{\\d+}/approve.json", (context) => {
  const { store } = context.var;
  const supply = requestedSupply(context);
  moveOrders(store, ordersOf(store, supply), "packed");
  if (supply.mirror_supply_type === "Wildberries::Supply") complete(store, supply);
  return context.json(whole(store, supply));
});

// Chosen orders that aren't in this supply are skipped without an error. Cancelled ones keep their
// link to the supply, which is how `has_canceled_orders` can become true.
supplyRoutes.patch("/mobile/supplies/:id{\\d+}/cancel_orders.json", (context) => {
  const ofSupply = ordersOf(context.var.store, requestedSupply(context));
  moveOrders(
    context.var.store,
    chosenOrders(context).filter((order) => ofSupply.includes(order)),
    "cancelled",
  );
  return context.json({});
});

supplyRoutes.post("/mobile/supplies/:id{\\d+}/shipment_acts.json", (context) => {
  const { store } = context.var;
  const supply = requestedSupply(context);
  // An act can be made only on the day of delivery. A supply created above gets `dateIn(1)`, so
  // its act is refused until `dateIn(0)` gives that same date.
  if (supply.deliver_at !== dateIn(0)) throw fieldErrors({ base: [refusals[store.language].notToday] });
  // The supply and the timer share this object, so the status set eight seconds later shows up in
  // the supply. Supply 7 gets act 71.
  const act = { id: supply.id * 10 + 1, status: "in_process" };
  supply.act = act;
  later(store, 8_000, () => {
    act.status = "ready";
    complete(store, supply);
  });
  return context.json({});
});

/**
 * In milliseconds.
 */
const shippingTime = 60_000;

/** The supply can be handed over. A minute later the marketplace has received it. */
function complete(store: Store, supply: Supply) {
  supply.status = "completed";
  later(store, shippingTime, () => {
    supply.status = "shipped";
    // The orders are looked up when the timer fires, not when it is set. Those cancelled in the
    // meantime are passed over by `moveOrders`.
    moveOrders(store, ordersOf(store, supply), "sent");
  });
}

/**
 * Expects orders that `refuseUnlessAttachable` has let through. Afterwards they name a supply, so
 * they can't be attached a second time.
 */
function attach(store: Store, supply: Supply, chosen: Order[]) {
  for (const order of chosen) {
    order.fulfillment_orders_supply_id = supply.id;
    order.delivery_date = supply.deliver_at;
  }
  moveOrders(store, chosen, "accepted");
}

/** Cancelled orders keep their status. */
function moveOrders(store: Store, list: Order[], stage: Stage) {
  for (const order of list) {
    // Orders that didn't come from a marketplace are skipped as well, since they have no external
    // status to move.
    if (!order.external_service || isCancelled(order)) continue;
    const [permalink] = statusesOf[stage].own;
    // The note records the change from the old status to the new one, so it must be made before
    // `custom_status` is replaced.
    note(store, order, [statusChange(store, order.custom_status.permalink, permalink)]);
    order.external_status = marketplaceStatus(store, order.external_service, stage);
    order.custom_status = { permalink };
  }
}

function refuseUnlessAttachable(store: Store, chosen: Order[], channel: number) {
  // One unsuitable order refuses the whole request, so nothing is attached by halves. The empty
  // list needs its own check, because `every` is true for it.
  if (!chosen.length || !chosen.every((order) => isAttachable(order, channel))) {
    throw fieldErrors({ order_ids: [refusals[store.language].notAttachable] });
  }
}

/**
 * An order can join a supply if it is of the right channel, is "fbs", names no supply yet, isn't
 * archived and is still at the marketplace's "new" stage.
 */
const isAttachable = (order: Order, channel: number) =>
  order.sales_channel_id === channel &&
  order.fulfillment_strategy === "fbs" &&
  order.fulfillment_orders_supply_id === null &&
  !order.archived &&
  isAt(order, "new");

/**
 * A returned order counts as cancelled too, both for the flag in the answer and for `moveOrders`.
 */
const isCancelled = (order: Order) => isAt(order, "cancelled") || isAt(order, "returned");

/**
 * A stage has a different permalink on each marketplace, so the order's own service picks the one
 * to compare with. An order without a service is at no stage.
 */
const isAt = ({ external_service, external_status }: Order, stage: Stage) =>
  !!external_service && external_status?.permalink === statusesOf[stage][external_service];

const requestedSupply = ({ var: { store }, req }: Context<StoreEnv, "/:id">) => supplies.get(store, req.param("id"));

const chosenOrders = (context: Context<StoreEnv>) =>
  listIn(context, "order_ids").map((id) => orders.get(context.var.store, id));

/** The fields that the list of a supply's orders has. */
const listedInSupply = ({
  id,
  number,
  created_at,
  external_id,
  external_status,
  total_price,
  currency_code,
  order_lines,
}: Order) => ({ id, number, created_at, external_id, external_status, total_price, currency_code, order_lines });

const whole = (store: Store, supply: Supply) => withContent(supply, ordersOf(store, supply));

/**
 * `content` is empty by default because `ordersBySupply` has no entry for a supply without orders.
 * The sum is a string with one decimal: totals of 100 and 250.5 give "350.5". Cancelled orders are
 * counted in it.
 */
const withContent = (supply: Supply, content: Order[] = []) => ({
  ...supply,
  sum: content.reduce((sum, { total_price }) => sum + total_price, 0).toFixed(1),
  orders_count: content.length,
  order_ids_cache: content.map(({ id }) => id),
  has_canceled_orders: content.some(isCancelled),
});

export const ordersOf = (store: Store, { id }: Supply) =>
  orders.all(store).filter((order) => order.fulfillment_orders_supply_id === id);

/**
 * Orders without a supply are left out, and within a group they keep the order of the store's
 * list.
 */
function ordersBySupply(store: Store): Map<number, Order[]> {
  const groups = new Map<number, Order[]>();
  for (const order of orders.all(store)) {
    const id = order.fulfillment_orders_supply_id;
    if (id === null) continue;
    const group = groups.get(id);
    if (group) group.push(order);
    else groups.set(id, [order]);
  }
  return groups;
}
