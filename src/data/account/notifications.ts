import { createEntityAdapter, createSlice, type EntityState } from "@reduxjs/toolkit";
import { createThunk } from "@/core/requests";
import { checkAuthorizationFailure, logout } from "@/core/session";
import type { RootState } from "@/core/state";
import { createSide } from "../lists/pagedList";

/** What the store tells its staff. */
export interface Notice {
  /** An alert has none. It stays until the store takes it back, and can't be marked as read. */
  id?: number;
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

export const [getNotifications, getNotificationsThunk] = createThunk<number, Notice[]>(
  "index/notifications",
  (page) => ({ url: "~mobile/notifications.json", params: { page } }),
);

export const [markNotificationAsReaded, markNotificationAsReadedThunk] = createThunk<number>(
  "read/notifications",
  (id) => ({ url: `~mobile/notifications/${id}/read.json`, method: "PATCH" }),
);

export const [markAllNotificationsAsReaded, markAllNotificationsAsReadedThunk] = createThunk(
  "readAll/notifications",
  () => ({ url: "~mobile/notifications/read_all.json", method: "PATCH" }),
);

type DatedNotice = Notice & { id: number };

const dated = createSide<DatedNotice>()({ records: "notifications", nextPage: "nextPage", lastPage: "lastPage" });
const alertsAdapter = createEntityAdapter({ selectId: ({ text }: Notice) => text });

type NotificationsState = typeof dated.state & {
  alerts: EntityState<Notice, string>;
  /** Alerts count, too. */
  unreadCount: number;
};

declare module "@/core/state" {
  interface RootState {
    notifications: NotificationsState;
  }
}

const initialState = (): NotificationsState => ({
  ...dated.initialState(),
  alerts: alertsAdapter.getInitialState(),
  unreadCount: 0,
});

export const { reducer: notifications } = createSlice({
  name: "notifications",
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder
      .addCase(getNotificationsThunk.pending, (state, { meta: { arg: page } }) => dated.ask(state, { page }))
      .addCase(getNotificationsThunk.fulfilled, (state, { payload, meta: { arg: page } }) => {
        dated.take(state, { page }, payload.filter(isDated));
        if (page === 1) {
          alertsAdapter.setAll(
            state.alerts,
            payload.filter((notice) => !isDated(notice)),
          );
        }
        // Alerts alone don't make a last page.
        state.lastPage = !payload.length;
        countUnread(state);
      })
      .addCase(markNotificationAsReadedThunk.fulfilled, (state, { meta: { arg: id } }) => {
        dated.patch(state, id, { archived: true });
        countUnread(state);
      })
      .addCase(markAllNotificationsAsReadedThunk.fulfilled, (state) => {
        for (const notice of Object.values(state.notifications.entities)) notice.archived = true;
        countUnread(state);
      })
      .addCase(logout, initialState)
      .addCase(checkAuthorizationFailure, initialState);
  },
});

export const { selectAll: notificationsSelector } = dated.adapter.getSelectors(
  (state: RootState) => state.notifications.notifications,
);
export const { selectAll: alertsSelector } = alertsAdapter.getSelectors(
  (state: RootState) => state.notifications.alerts,
);

const isDated = (notice: Notice): notice is DatedNotice => typeof notice.id === "number";

function countUnread(state: NotificationsState) {
  const notices = [...Object.values(state.notifications.entities), ...Object.values(state.alerts.entities)];
  state.unreadCount = notices.filter(({ archived }) => !archived).length;
}
