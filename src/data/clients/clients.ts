import { createSlice } from "@reduxjs/toolkit";
import { asList, createThunk } from "@/core/requests/requests";
import { createNewest } from "../lists/createNewest";
import { createRecords, type RecordsState } from "../lists/records";
import type { Client, ClientChanges } from "./client";

/** A page of all clients, or of those that match `q`. */
export const [getClients, getClientsThunk] = createThunk<{ page: number; q?: string | null }, Client[]>(
  "index/clients",
  ({ page, q }) => ({
    url: "~mobile/clients.json",
    about: "clients",
    params: { page, q, per_page: 20, orders_count: true, turnover: true },
  }),
  asList,
);

export const [getClient, getClientThunk] = createThunk<Client["id"], Client>("show/clients", (id) => ({
  url: `~clients/${id}.json`,
  about: `clients/${id}`,
  params: { orders_count: 1, turnover: 1 },
}));

export const [createClient, createClientThunk] = createThunk<ClientChanges, Client>("create/clients", (data) => ({
  url: "~clients.json",
  about: "clients",
  method: "POST",
  data,
}));

/** Clients are found by a text `q`, because the server can't sort them by age. */
export const findClients = createNewest<Client>("clients", "~mobile/clients.json", { per_page: 100 });

export const [updateClient, updateClientThunk] = createThunk<{ id: Client["id"]; data: ClientChanges }, Client>(
  "update/clients",
  ({ id, data }) => ({ url: `~clients/${id}.json`, about: `clients/${id}`, method: "PUT", data }),
);

declare module "@/core/state" {
  interface RootState {
    clients: RecordsState<Client>;
  }
}

const records = createRecords<Client>("clients", (state) => state.clients);

export const { reducer: clients } = createSlice({
  name: "clients",
  initialState: records.initialState,
  reducers: {},
  extraReducers: (builder) =>
    records.follow(builder, {
      pages: getClientsThunk,
      opened: getClientThunk,
      created: createClientThunk,
      changed: [updateClientThunk],
    }),
});

export const clientsList = records.searchable({
  load: (page) => getClients({ page }),
  find: (page, q) => getClients({ page, q }),
});

export const clientRecord = records.single(getClient);
