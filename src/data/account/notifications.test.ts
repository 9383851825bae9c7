import { logout } from "@/core/session";
import { openDemoStore } from "../../../scripts/demoStore";
import {
  alertsSelector,
  getNotifications,
  getNotificationsThunk,
  markAllNotificationsAsReaded,
  markNotificationAsReaded,
  type Notice,
  notifications,
  notificationsSelector,
} from "./notifications";

const open = () => openDemoStore({ notifications });
const notice = (id: number | undefined, text: string, archived = false): Notice => ({
  id,
  text,
  archived,
  created_at: "2026-03-01T10:00:00Z",
});

test("notices are read one by one or all at once; alerts stay unread", async () => {
  const { dispatch, getState } = open();
  const unread = () => getState().notifications.unreadCount;
  await dispatch(getNotifications(1));
  const [alert] = alertsSelector(getState());
  const [first] = notificationsSelector(getState()).filter(({ archived }) => !archived);
  const before = unread();
  expect(alert).toBeDefined();
  expect(before).toBeGreaterThan(2);

  // A double tap counts once.
  await Promise.all([
    dispatch(markNotificationAsReaded(first?.id ?? 0)),
    dispatch(markNotificationAsReaded(first?.id ?? 0)),
  ]);
  expect(unread()).toBe(before - 1);
  await dispatch(getNotifications(1));
  expect(unread()).toBe(before - 1);

  await dispatch(markAllNotificationsAsReaded());
  expect(unread()).toBe(1);
  await dispatch(getNotifications(1));
  expect(unread()).toBe(1);

  dispatch(logout());
  expect(getState().notifications).toMatchObject({ unreadCount: 0, nextPage: 1, lastPage: false });
  expect(alertsSelector(getState())).toEqual([]);
});

test("only the first page replaces the alerts, and a notice counts once wherever it comes", () => {
  const { dispatch, getState } = open();
  const answer = (page: number, list: Notice[]) => {
    dispatch(getNotificationsThunk.pending(page));
    dispatch(getNotificationsThunk.fulfilled(list, page));
    const { unreadCount, nextPage, lastPage } = getState().notifications;
    return { unreadCount, nextPage, lastPage };
  };
  const first = [notice(1, "a"), notice(undefined, "A"), notice(2, "b", true)];
  expect(answer(1, first)).toEqual({ unreadCount: 2, nextPage: 2, lastPage: false });
  // A new notice has pushed the first one to the next page.
  expect(answer(2, [notice(1, "a"), notice(3, "c")])).toEqual({ unreadCount: 3, nextPage: 3, lastPage: false });
  expect(answer(3, [])).toEqual({ unreadCount: 3, nextPage: 4, lastPage: true });
  expect(notificationsSelector(getState()).map(({ id }) => id)).toEqual([1, 2, 3]);
  expect(answer(1, [notice(undefined, "B")])).toEqual({ unreadCount: 1, nextPage: 2, lastPage: false });
  expect(alertsSelector(getState()).map(({ text }) => text)).toEqual(["B"]);
});
