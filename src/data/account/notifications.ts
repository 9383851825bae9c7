import { createSlice } from "@reduxjs/toolkit";
import { asList, createThunk } from "@/core/requests/requests";
import type { RootState } from "@/core/state";
import { createRecords, type RecordsState } from "../lists/records";

/** What the store tells its staff. */
export interface StoreNotice {
  /** An alert has none. */
  id?: number | null;
  /** One of `NotificationTypes`; any other is an info. */
  type?: string;
  title?: string | null;
  /** HTML */
  text: string;
  /** Has been read. */
  archived?: boolean;
  actions?: { title: string; mobile_path: string; iosVisible?: boolean }[];
  created_at: string;
}

/** A page of what was told; the first one has all alerts, too. */
export const [getNotifications, getNotificationsThunk] = createThunk<{ page: number }, StoreNotice[]>(
  "index/notifications",
  (query) => ({ url: "~mobile/notifications.json", about: "notifications", params: query }),
  asList,
);

export const [markNotificationAsReaded, markNotificationAsReadedThunk] = createThunk<number>(
  "read/notifications",
  (id) => ({ url: `~mobile/notifications/${id}/read.json`, about: `notifications/${id}`, method: "PATCH" }),
);

export const [markAllNotificationsAsReaded, markAllNotificationsAsReadedThunk] = createThunk(
  "readAll/notifications",
  () => ({ url: "~mobile/notifications/read_all.json", about: "notifications", method: "PATCH" }),
);

declare module "@/core/state" {
  interface RootState {
    notifications: RecordsState<StoreNotice>;
  }
}

const records = createRecords("notifications", (state) => state.notifications, {
  selectId: ({ id, text }: StoreNotice) => id ?? text,
  joins: true,
});

export const { reducer: notifications } = createSlice({
  name: "notifications",
  initialState: records.initialState,
  reducers: {},
  extraReducers: (builder) => {
    records.follow(builder, { pages: getNotificationsThunk });
    builder
      .addCase(markNotificationAsReadedThunk.fulfilled, (state, { meta: { arg: id } }) => {
        records.change(state, id, { archived: true });
      })
      .addCase(markAllNotificationsAsReadedThunk.fulfilled, ({ records }) => {
        for (const notice of Object.values(records)) if (!isAlert(notice)) notice.archived = true;
      });
  },
});

/** Alerts among them. */
export const notificationsList = records.paged({ load: (page) => getNotifications({ page }) });

/** An alert stays until the store takes it back, and can't be marked as read. */
export const isAlert = ({ id }: StoreNotice) => typeof id !== "number";

/** How many wait to be read, alerts included. */
export const unreadCountSelector = (state: RootState) =>
  records.selectRows(state).filter(({ archived }) => !archived).length;
