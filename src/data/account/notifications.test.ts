import { openDemoStore } from "../../../scripts/demoStore";
import {
  getNotifications,
  getNotificationsThunk,
  isAlert,
  markAllNotificationsAsReaded,
  markNotificationAsReaded,
  markNotificationAsReadedThunk,
  notifications,
  notificationsList,
  type StoreNotice,
  unreadCountSelector,
} from "./notifications";

function open() {
  const store = openDemoStore({ notifications });
  return {
    ...store,
    listed: () => notificationsList.browsed.rows(store.getState()),
    unread: () => unreadCountSelector(store.getState()),
  };
}

test("notices are marked as read one by one or all at once; alerts stay unread", async () => {
  const { dispatch, listed, unread } = open();
  await dispatch(getNotifications({ page: 1 }));
  const first = listed().find((notice) => !notice.archived && !isAlert(notice));
  const before = unread();
  expect(listed().some(isAlert)).toBe(true);
  expect(before).toBeGreaterThan(2);

  // A double tap counts once.
  await Promise.all([
    dispatch(markNotificationAsReaded(first?.id ?? 0)),
    dispatch(markNotificationAsReaded(first?.id ?? 0)),
  ]);
  expect(unread()).toBe(before - 1);
  await dispatch(markAllNotificationsAsReaded());
  expect(unread()).toBe(1);
  await dispatch(getNotifications({ page: 1 }));
  expect(unread()).toBe(1);
});

test("a reloaded first page is joined to the rows below it, without deleted ones", () => {
  const { dispatch, listed } = open();
  const notice = (id: number | undefined, text: string): StoreNotice => ({ id, text, created_at: "" });
  const answer = (page: number, ...list: StoreNotice[]) => {
    dispatch(getNotificationsThunk.pending({ page }));
    dispatch(getNotificationsThunk.fulfilled(list, { page }));
    return listed().map(({ text }) => text);
  };
  answer(1, notice(undefined, "Pay"), notice(4, "d"), notice(3, "c"));
  dispatch(markNotificationAsReadedThunk.fulfilled(undefined, 3));
  answer(1, notice(undefined, "Pay"), notice(4, "d"), notice(3, "c"));
  answer(2, notice(2, "b"), notice(1, "a"));
  expect(answer(1, notice(5, "e"), notice(4, "d"), notice(3, "c"))).toEqual(["e", "d", "c", "b", "a"]);
  // Only new ones: the notices between them and the rows below are missing, so those rows go.
  expect(answer(1, notice(9, "i"), notice(8, "h"))).toEqual(["i", "h"]);
});
