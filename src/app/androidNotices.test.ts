import { Platform } from "react-native";
import { removeDisplayedNotifications, removeTappedNotice } from "@/core/notices/shownNotices";
import { openDemoStore } from "../../scripts/demoStore";
import { receiveInBackground } from "./arrivedPushes";

const mockPhone = { shown: [] as { id: string; title: string; body: string; date: number }[], badge: 0 };

/** Behaves like Android: no data of background pushes, and clearing the badge removes all notifications. */
jest.mock("expo-notifications", () => ({
  setNotificationHandler: () => {},
  addNotificationResponseReceivedListener: () => {},
  getLastNotificationResponse: () => null,
  getPresentedNotificationsAsync: async () =>
    mockPhone.shown.map(({ id, date, title, body }) => ({
      date,
      request: { identifier: id, trigger: null, content: { title, body, data: { "android.title": title } } },
    })),
  dismissNotificationAsync: async (id: string) => {
    mockPhone.shown = mockPhone.shown.filter((notice) => notice.id !== id);
  },
  getBadgeCountAsync: async () => mockPhone.badge,
  setBadgeCountAsync: async (count: number) => {
    if (count === 0) mockPhone.shown = [];
    mockPhone.badge = count;
  },
}));

jest.replaceProperty(Platform, "OS", "android");
jest.useFakeTimers();

/** Android shows the notification by itself, shortly before or after the app receives the message. */
async function push(id: string, data: Record<string, string>, title: string, body = "") {
  mockPhone.shown.push({ id, title, body, date: Date.now() + 300 });
  await receiveInBackground({ id: `message ${id}`, data, notification: { title, body }, original: {} });
  jest.advanceTimersByTime(60_000);
}
const shown = () => mockPhone.shown.map(({ id }) => id);

test("an opened target removes its notifications from the background, and a tap removes no others", async () => {
  await push("a", { order_id: "7" }, "New order", "Mugs");
  await push("b", { order_id: "8" }, "New order", "Mugs");
  await push("c", { chat_id: "7" }, "Ann", "Hi");
  await push("d", { order_id: "7" }, "Order 7 was paid");
  await openDemoStore({}).dispatch(removeDisplayedNotifications({ order_id: 7 }));
  expect(shown()).toEqual(["b", "c"]);

  // Android removes a tapped notification itself. The badge count starts again with the app.
  mockPhone.shown = mockPhone.shown.filter(({ id }) => id !== "b");
  mockPhone.badge = 1;
  await removeTappedNotice("message b");
  expect(shown()).toEqual(["c"]);
  mockPhone.shown = [];
  await removeTappedNotice("message c");
  expect(mockPhone.badge).toBe(0);
});
