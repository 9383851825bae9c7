import { createSlice, isAnyOf } from "@reduxjs/toolkit";
import type { Query } from "@/core/requests/query";
import { asList, createThunk } from "@/core/requests/requests";
import type { CompoundAction, RootState } from "@/core/state";
import type { Client } from "../clients/client";
import type { OrdersFilter } from "../filters/ordersFilter";
import { createNewest } from "../lists/createNewest";
import { createRecords, type RecordsState } from "../lists/records";
import type { RecordSource } from "../lists/sources";
import {
  type AttachableTo,
  approveSupplyThunk,
  attachOrdersThunk,
  cancelOrdersThunk,
  createSupplyThunk,
  getAttachableOrdersThunk,
  getSupplyOrdersThunk,
  type Supply,
} from "../supplies/supplies";
import type { Order, OrderChanges, UnsavedOrder } from "./order";

/** A page of the orders that match the text `q` or the filter. */
export const [getOrders, getOrdersThunk] = createThunk<Query & { page: number; q?: string | null }, Order[]>(
  "index/orders",
  (query) => ({ url: "~mobile/orders.json", about: "orders", params: query }),
  asList,
);

/** The latest orders of one client. */
export const [getClientOrders, getClientOrdersThunk] = createThunk<Client["id"], Order[]>(
  "indexByClient/orders",
  (id) => ({
    url: "~mobile/orders.json",
    about: "orders",
    params: { client_id: id, per_page: 10 },
  }),
  asList,
);

export const [getOrder, getOrderThunk] = createThunk<{ id: Order["id"] }, Order>(
  "show/orders",
  ({ id }) => ({
    url: `~orders/${id}.json`,
    about: `orders/${id}`,
    params: { with_deleted: true },
  }),
  (order: Order) => ({ external_service: null, ...order }),
);

/** Calculates prices, totals and delivery of an order that isn't saved yet. */
export const [buildOrder] = createThunk<{ data: UnsavedOrder }, Order>("build/orders", ({ data }) => ({
  url: "~orders/build.json",
  method: "PUT",
  data: { order: data },
}));

export const [createOrder, createOrderThunk] = createThunk<{ data: OrderChanges }, Order>(
  "create/orders",
  ({ data }) => ({ url: "~orders.json", about: "orders", method: "POST", data }),
);

export const getNewestOrders = createNewest<Order>("orders", "~mobile/orders.json", {
  sort: "number",
  sort_order: "desc",
});

export const [updateOrder, updateOrderThunk] = createThunk<{ id: Order["id"]; data: OrderChanges }, Order>(
  "update/orders",
  ({ id, data }) => ({
    url: `~orders/${id}.json`,
    about: `orders/${id}`,
    method: "PUT",
    params: { with_deleted: true },
    data,
  }),
);

export const [deleteOrder, deleteOrderThunk] = createThunk<{ id: Order["id"] }>("delete/orders", ({ id }) => ({
  url: `~orders/${id}.json`,
  about: `orders/${id}`,
  method: "DELETE",
}));

export const [restoreOrders, restoreOrdersThunk] = createThunk<{ ids: Order["id"][] }, Order[]>(
  "restore/orders",
  ({ ids }) => ({ url: "~orders/restore.json", about: `orders/${ids[0]}`, method: "POST", data: { ids } }),
  asList,
);

/** Matches the changes made here after which the numbers of orders in views may differ. */
export const changesOrders = isAnyOf(
  ...[createOrderThunk, updateOrderThunk, deleteOrderThunk, restoreOrdersThunk].map(({ fulfilled }) => fulfilled),
);

declare module "@/core/state" {
  interface RootState {
    orders: RecordsState<Order>;
  }
}

const records = createRecords<Order>("orders", (state) => state.orders, { rechecks: true, sortedBy: "sort" });
const ofClient = (clientId: Client["id"]) => `client ${clientId}`;
const ofSupply = (supplyId: Supply["id"]) => `supply ${supplyId}`;
const attachableTo = (target: AttachableTo) => `attachable to ${JSON.stringify(target)}`;

export const { reducer: orders } = createSlice({
  name: "orders",
  initialState: records.initialState,
  reducers: {},
  extraReducers: (builder) => {
    records.follow(builder, {
      pages: getOrdersThunk,
      opened: getOrderThunk,
      created: createOrderThunk,
      changed: [updateOrderThunk],
    });
    records.followList(builder, getClientOrdersThunk, ofClient);
    records.followList(builder, getSupplyOrdersThunk, ofSupply);
    records.followList(builder, getAttachableOrdersThunk, attachableTo);
    builder
      .addCase(deleteOrderThunk.fulfilled, (state, { meta: { arg } }) => {
        records.remove(state, arg.id);
        // The server keeps it, so a card that still shows it can offer to restore it.
        records.change(state, arg.id, { archived: true });
      })
      .addCase(restoreOrdersThunk.fulfilled, (state, { payload }) => {
        for (const order of payload) {
          records.remove(state, order.id);
          records.receive(state, order);
        }
      });
    for (const { fulfilled } of [createSupplyThunk, attachOrdersThunk]) {
      builder.addCase(fulfilled, (state, { payload, meta: { arg } }) => {
        for (const id of arg.order_ids) records.change(state, id, { fulfillment_orders_supply_id: payload.id });
      });
    }
    for (const { fulfilled } of [approveSupplyThunk, cancelOrdersThunk]) {
      builder.addCase(fulfilled, (state, { meta: { arg } }) => {
        // The answer lacks the orders' new statuses. A change without values makes the lists load them again.
        for (const id of arg.order_ids) records.change(state, id, {});
      });
    }
  },
});

const selectFilter = ({ filters }: RootState) => filters.orders;

/** The first page, requested before the list is mounted. */
let first: { session: number; filter: unknown; answer: Promise<Order[]> } | undefined;

/**
 * Requests the first page while the session is still being checked. The list uses this answer if it soon needs the same
 * page.
 */
export const askForFirstOrders = (): CompoundAction<Promise<unknown>> => (dispatch, getState) => {
  const filter = selectFilter(getState());
  const session = getState().loginData.sessionNumber;
  const own = { session, filter, answer: dispatch(getOrders({ page: 1, ...filter })) };
  first = own;
  const forget = () => {
    if (first === own) first = undefined;
  };
  own.answer.then(() => setTimeout(forget, 1000), forget);
  return own.answer;
};

const loadOrders =
  (page: number, filter: OrdersFilter): CompoundAction<Promise<Order[]>> =>
  (dispatch, getState) => {
    const isSame = first?.filter === filter && first.session === getState().loginData.sessionNumber;
    const early = page === 1 && isSame ? first?.answer : undefined;
    first = undefined;
    return early ?? dispatch(getOrders({ page, ...filter }));
  };

export const ordersList = records.searchable({
  filter: selectFilter,
  load: loadOrders,
  find: (page, q) => getOrders({ page, q }),
});

/** The lists of supplies don't say which marketplace an order comes from. Until it is loaded, it has no card. */
export const orderRecord: RecordSource<Order, Order["id"]> = {
  ...records.single((id) => getOrder({ id })),
  select: (state, id) => {
    const order = records.selectRecord(state, id);
    return order?.external_service === undefined ? undefined : order;
  },
};

export const clientOrdersSelector = (state: RootState, clientId: Client["id"]) =>
  records.selectRows(state, ofClient(clientId));

export const supplyOrdersSelector = (state: RootState, supplyId: Supply["id"]) =>
  records.selectRows(state, ofSupply(supplyId));

export const attachableOrdersSelector = (state: RootState, target: AttachableTo) =>
  records.selectRows(state, attachableTo(target));
