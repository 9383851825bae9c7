import { createSlice } from "@reduxjs/toolkit";
import { createThunk } from "@/core/requests";
import { checkAuthorizationFailure, logout } from "@/core/session";
import type { RootState } from "@/core/state";
import { noteNoAccess } from "../lists/noteNoAccess";
import { createSide } from "../lists/pagedList";
import type { Client, ClientChanges } from "./client";

type ClientsQuery = { page?: number; q?: string | null };

/** A page of all clients, or of those that a text finds. */
export const [getClients, getClientsThunk] = createThunk<ClientsQuery, Client[]>(
  "index/clients",
  ({ page = 1, q }) => ({
    url: "~mobile/clients.json",
    params: { page, q, per_page: 20, orders_count: true, turnover: true },
  }),
);

export const [getClient, getClientThunk] = createThunk<Client["id"], Client>("show/clients", (id) => ({
  url: `~clients/${id}.json`,
  params: { orders_count: 1, turnover: 1 },
}));

export const [createClient, createClientThunk] = createThunk<ClientChanges, Client>("create/clients", (data) => ({
  url: "~clients.json",
  method: "POST",
  data,
}));

export const [updateClient, updateClientThunk] = createThunk<{ id: Client["id"]; data: ClientChanges }, Client>(
  "update/clients",
  ({ id, data }) => ({ url: `~clients/${id}.json`, method: "PUT", data }),
);

const side = createSide<Client>();
const browsed = side({ records: "clients", nextPage: "nextPage" });
const found = side({ records: "searchClients", nextPage: "searchNextPage", query: "query" });

type ClientsState = typeof browsed.state &
  typeof found.state & {
    /** The user may not see the store's clients. */
    noAccess: boolean;
  };

declare module "@/core/state" {
  interface RootState {
    clients: ClientsState;
  }
}

const initialState = (): ClientsState => ({ ...browsed.initialState(), ...found.initialState(), noAccess: false });

const slice = createSlice({
  name: "clients",
  initialState,
  reducers: {
    resetClients: (state) => browsed.reset(state),
    resetSearchClients: (state) => found.reset(state),
  },
  extraReducers: (builder) => {
    builder
      .addCase(getClientsThunk.pending, (state, { meta: { arg } }) =>
        (arg.q ? found : browsed).ask(state, withPage(arg)),
      )
      .addCase(getClientsThunk.fulfilled, (state, { payload, meta: { arg } }) => {
        if (arg.q) found.take(state, withPage(arg), payload, arg.q);
        else browsed.take(state, withPage(arg), payload);
        state.noAccess = false;
      })
      .addCase(getClientsThunk.rejected, noteNoAccess)
      .addCase(getClientThunk.fulfilled, (state, { payload }) => {
        if (!browsed.has(state, payload.id) && !found.has(state, payload.id)) browsed.add(state, payload);
        patchEverywhere(state, payload);
      })
      .addCase(createClientThunk.fulfilled, (state, { payload }) => browsed.addFirst(state, payload))
      .addCase(updateClientThunk.fulfilled, (state, { payload }) => patchEverywhere(state, payload))
      .addCase(logout, initialState)
      .addCase(checkAuthorizationFailure, initialState);
  },
});

export const { reducer: clients } = slice;
export const { resetClients, resetSearchClients } = slice.actions;

export const clientsSelectors = browsed.adapter.getSelectors((state: RootState) => state.clients.clients);
export const searchClientsSelectors = found.adapter.getSelectors((state: RootState) => state.clients.searchClients);

const withPage = ({ page = 1, q }: ClientsQuery) => ({ page, q });

function patchEverywhere(state: ClientsState, client: Client) {
  browsed.patch(state, client.id, client);
  found.patch(state, client.id, client);
}
