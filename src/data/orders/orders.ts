import { createEntityAdapter, createSlice, type EntityState, type PayloadAction } from "@reduxjs/toolkit";
import type { Query } from "@/core/query";
import { createThunk } from "@/core/requests";
import { checkAuthorizationFailure, logout } from "@/core/session";
import type { RootState } from "@/core/state";
import { noteNoAccess } from "../lists/noteNoAccess";
import { createSide } from "../lists/pagedList";
import type { Order, OrderChanges, UnsavedOrder } from "./order";

/** A page of the store's orders: found by a text `q`, or chosen by the orders filter. */
export const [getOrders, getOrdersThunk] = createThunk<Query & { page: number; q?: string | null }, Order[]>(
  "index/orders",
  (query) => ({ url: "~mobile/orders.json", params: query }),
);

/** The last orders of one client. */
export const [getClientOrders, getClientOrdersThunk] = createThunk<number, Order[]>("indexByClient/orders", (id) => ({
  url: "~mobile/orders.json",
  params: { client_id: id, per_page: 10 },
}));

export const [getOrder, getOrderThunk] = createThunk<{ id: Order["id"] }, Order>("show/orders", ({ id }) => ({
  url: `~orders/${id}.json`,
  params: { with_deleted: true },
}));

/** Has the store work out an order that is not saved yet: prices, totals, delivery. */
export const [buildOrder, buildOrderThunk] = createThunk<{ data: UnsavedOrder }, Order>("build/orders", ({ data }) => ({
  url: "~orders/build.json",
  method: "PUT",
  data: { order: data },
}));

export const [createOrder, createOrderThunk] = createThunk<{ data: OrderChanges }, Order>(
  "create/orders",
  ({ data }) => ({ url: "~orders.json", method: "POST", data }),
);

export const [updateOrder, updateOrderThunk] = createThunk<{ id: Order["id"]; data: OrderChanges }, Order>(
  "update/orders",
  ({ id, data }) => ({ url: `~orders/${id}.json`, method: "PUT", params: { with_deleted: true }, data }),
);

export const [deleteOrder, deleteOrderThunk] = createThunk<{ id: Order["id"] }>("delete/orders", ({ id }) => ({
  url: `~orders/${id}.json`,
  method: "DELETE",
}));

export const [restoreOrders, restoreOrdersThunk] = createThunk<{ ids: Order["id"][] }, Order[]>(
  "restore/orders",
  ({ ids }) => ({ url: "~orders/restore.json", method: "POST", data: { ids } }),
);

const side = createSide<Order>();
const browsed = side({ records: "orders", nextPage: "nextPage", lastPage: "lastPage" });
const found = side({
  records: "searchOrders",
  nextPage: "searchNextPage",
  lastPage: "lastPageSearch",
  query: "currentQuery",
});

type OrdersState = typeof browsed.state &
  typeof found.state & {
    /** The user may not see the store's orders. */
    noAccess: boolean;
    /** The last orders of the client who is looked at. */
    clientOrders: EntityState<Order, number>;
    currentClientId?: number;
  };

declare module "@/core/state" {
  interface RootState {
    orders: OrdersState;
  }
}

const clientOrdersAdapter = createEntityAdapter<Order>();

const initialState = (): OrdersState => ({
  ...browsed.initialState(),
  ...found.initialState(),
  noAccess: false,
  clientOrders: clientOrdersAdapter.getInitialState(),
});

const slice = createSlice({
  name: "orders",
  initialState,
  reducers: {
    resetOrders: (state) => browsed.reset(state),
    resetSearchOrders: (state) => found.reset(state),
    /** The order card hands over its copy when it closes. */
    syncUpdatedOrder: (state, { payload }: PayloadAction<Partial<Order> & { id: Order["id"] }>) => {
      browsed.patch(state, payload.id, payload);
      found.patch(state, payload.id, payload);
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(getOrdersThunk.pending, (state, { meta: { arg } }) => (arg.q ? found : browsed).ask(state, arg))
      .addCase(getOrdersThunk.fulfilled, (state, { payload, meta: { arg } }) => {
        if (arg.q) found.take(state, arg, payload, arg.q);
        else browsed.take(state, arg, payload);
        state.noAccess = false;
      })
      .addCase(getOrdersThunk.rejected, noteNoAccess)
      .addCase(getClientOrdersThunk.pending, (state, { meta: { arg: clientId } }) => {
        if (clientId !== state.currentClientId) clientOrdersAdapter.removeAll(state.clientOrders);
        state.currentClientId = clientId;
      })
      .addCase(getClientOrdersThunk.fulfilled, (state, { payload, meta: { arg: clientId } }) => {
        if (clientId === state.currentClientId) clientOrdersAdapter.setAll(state.clientOrders, payload);
      })
      .addCase(getOrderThunk.fulfilled, (state, { payload }) => {
        const { id } = payload;
        if (!browsed.has(state, id) && !found.has(state, id) && !(id in state.clientOrders.entities)) {
          browsed.add(state, payload);
        }
        patchEverywhere(state, payload);
      })
      .addCase(createOrderThunk.fulfilled, (state, { payload }) => browsed.addFirst(state, payload))
      .addCase(updateOrderThunk.fulfilled, (state, { payload }) => patchEverywhere(state, payload))
      .addCase(deleteOrderThunk.fulfilled, (state, { meta: { arg } }) => removeFromLists(state, arg.id))
      .addCase(restoreOrdersThunk.fulfilled, (state, { payload: [restored] }) => {
        if (restored) removeFromLists(state, restored.id);
      })
      .addCase(logout, initialState)
      .addCase(checkAuthorizationFailure, initialState);
  },
});

export const { reducer: orders } = slice;
export const { resetOrders, resetSearchOrders, syncUpdatedOrder } = slice.actions;

export const ordersSelectors = browsed.adapter.getSelectors((state: RootState) => state.orders.orders);
export const searchOrdersSelectors = found.adapter.getSelectors((state: RootState) => state.orders.searchOrders);
export const clientOrdersSelectors = clientOrdersAdapter.getSelectors((state: RootState) => state.orders.clientOrders);

function patchEverywhere(state: OrdersState, order: Order) {
  browsed.patch(state, order.id, order);
  found.patch(state, order.id, order);
  clientOrdersAdapter.updateOne(state.clientOrders, { id: order.id, changes: order });
}

function removeFromLists(state: OrdersState, id: Order["id"]) {
  browsed.remove(state, id);
  found.remove(state, id);
}
