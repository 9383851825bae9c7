import { Platform } from "react-native";
import { removeDisplayedNotifications, removeTappedNotice } from "@/core/notices/shownNotices";
import { openDemoStore } from "../../scripts/demoStore";
import { receiveInBackground } from "./arrivedPushes";

const mockPhone = { shown: [] as { id: string; title: string; body: string; date: number }[], badge: 0 };

/** As Android behaves. */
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

/** Android shows it by itself, a moment after or before the app has heard of it. */
async function push(id: string, data: Record<string, string>, title: string, body = "") {
  mockPhone.shown.push({ id, title, body, date: Date.now() + 300 });
  await receiveInBackground({ id: `message ${id}`, data, notification: { title, body }, original: {} });
  jest.advanceTimersByTime(60_000);
}
const shown = () => mockPhone.shown.map(({ id }) => id);

test("of the notices that came while the app was away, those go whose target is opened, and a tap takes no others", async () => {
  await push("a", { order_id: "7" }, "New order", "Mugs");
  await push("b", { order_id: "8" }, "New order", "Mugs");
  await push("c", { chat_id: "7" }, "Ann", "Hi");
  await push("d", { order_id: "7" }, "Order 7 was paid");
  await openDemoStore({}).dispatch(removeDisplayedNotifications({ order_id: 7 }));
  expect(shown()).toEqual(["b", "c"]);

  // Android takes a tapped notice away itself, and the count starts anew with the app.
  mockPhone.shown = mockPhone.shown.filter(({ id }) => id !== "b");
  mockPhone.badge = 1;
  await removeTappedNotice("message b");
  expect(shown()).toEqual(["c"]);
  mockPhone.shown = [];
  await removeTappedNotice("message c");
  expect(mockPhone.badge).toBe(0);
});
