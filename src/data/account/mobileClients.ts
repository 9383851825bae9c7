import { createEntityAdapter, createSelector, createSlice, type EntityState } from "@reduxjs/toolkit";
import { entitySelectors } from "@/core/entitySelectors";
import { createThunk } from "@/core/requests/requests";
import { cleanAllUsersCredentials, cleanUserCredential } from "@/core/session/credentials";
import type { RootState } from "@/core/state";

/** The registration of this installation for pushes to one user about one store. */
export interface MobileClient {
  id: number;
  account_id: number;
  user_id: number;
  /** The push token, as saved on the server. */
  uid: string;
  os_type: "rn_ios" | "rn_android";
  device_id: string;
  version: string;
  version_code: string;
  created_at: string;
  updated_at: string;
  notification_settings: NotificationSettings;
}

/** The events for which the user gets pushes. The server defines the keys. */
export type NotificationSettings = { orders_active_statuses?: string[] } & Partial<Record<NotificationSwitch, boolean>>;

export type NotificationSwitch =
  | "notification_enabled"
  | "orders_create"
  | "orders_payment"
  | "orders_responsible_me"
  | "orders_only_my_statuses"
  | "orders_tasks"
  | "messengers_messages"
  | "messengers_channels_errors"
  | "messengers_feedbacks"
  | "sales_channels_errors"
  | "sales_channels_supplies"
  | "sales_channels_analytics"
  | "system_news"
  | "system_tickets"
  | "system_invoices"
  | "system_notification";

type Installation = Pick<MobileClient, "uid" | "os_type" | "device_id" | "version" | "version_code">;

/** Registers this installation for the user's stores. */
export const [createUserMobileClients, createUserMobileClientsThunk] = createThunk<Installation, MobileClient[]>(
  "create/mobileClient",
  (installation) => ({
    url: "+mobile_clients.json",
    method: "POST",
    data: installation,
    meta: { skipToast: true },
  }),
);

export const [updateMobileClient, updateMobileClientThunk] = createThunk<
  { id: MobileClient["id"]; data: NotificationSettings },
  MobileClient
>("update/mobileClient", ({ id, data }) => ({
  url: `~mobile/mobile_clients/${id}.json`,
  method: "PUT",
  data,
  meta: { skipToast: true },
}));

type MobileClientsState = EntityState<MobileClient, number>;

declare module "@/core/state" {
  interface RootState {
    mobileClients: MobileClientsState;
  }
}

const adapter = createEntityAdapter<MobileClient>();
const initialState = (): MobileClientsState => adapter.getInitialState();

/** Kept after a session, like the saved users to whom the registrations belong. */
export const { reducer: mobileClients } = createSlice({
  name: "mobileClients",
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder
      .addCase(createUserMobileClientsThunk.fulfilled, (state, { payload }) => {
        adapter.setMany(state, payload);
      })
      .addCase(updateMobileClientThunk.fulfilled, (state, { payload }) => {
        adapter.setOne(state, payload);
      })
      .addCase(cleanUserCredential, (state, { payload: userId }) => {
        const ofUser = Object.values(state.entities).filter(({ user_id }) => user_id === userId);
        adapter.removeMany(
          state,
          ofUser.map(({ id }) => id),
        );
      })
      .addCase(cleanAllUsersCredentials, initialState);
  },
});

const { selectAll } = entitySelectors((state) => state.mobileClients);

export const selectCurrentMobileClient = createSelector(
  [
    selectAll,
    ({ loginData }: RootState) => loginData.currentAccountId,
    ({ loginData }: RootState) => loginData.currentUserId,
  ],
  (clients, accountId, userId) =>
    clients.find(({ account_id, user_id }) => account_id === accountId && user_id === userId),
);
