import { createSlice } from "@reduxjs/toolkit";
import { asList, createThunk } from "@/core/requests/requests";
import type { RootState } from "@/core/state";
import { createRecords, type RecordsState } from "../lists/records";

/** A notice for the staff of the store, shown inside the app. */
export interface StoreNotice {
  /** Missing in alerts. */
  id?: number | null;
  /** One of `NotificationTypes`. Any other value counts as "info". */
  type?: string;
  title?: string | null;
  /** HTML */
  text: string;
  /** Whether it has been read. */
  archived?: boolean;
  actions?: { title: string; mobile_path: string; iosVisible?: boolean }[];
  created_at: string;
}

/** A page of notices. The first one also contains all alerts. */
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

/** Includes the alerts. */
export const notificationsList = records.paged({ load: (page) => getNotifications({ page }) });

/** Alerts can't be marked as read. They stay until the server no longer sends them. */
export const isAlert = ({ id }: StoreNotice) => typeof id !== "number";

/** The number of unread notices, alerts included. */
export const unreadCountSelector = (state: RootState) =>
  records.selectRows(state).filter(({ archived }) => !archived).length;
