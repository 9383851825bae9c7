/*
 * Checks which notifications disappear when a screen shows what they lead to, and how the badge
 * follows. The browser version replaces the phone's notices, so a test puts notifications into
 * `shownNotices` and reads back what is left from `phone.notices()`. The code under test remembers
 * removed ids for as long as the file runs, so ids must not be used again in another test.
 */
import { phone, shownNotices } from "@/platform/phone.web";
import { openDemoStore } from "../../../scripts/demoStore";
import { removeDisplayedNotifications, removeTappedNotice } from "./shownNotices";

jest.mock("@/platform/notices", () => jest.requireActual("@/platform/notices.web"));

const { dispatch } = openDemoStore({});

/**
 * The id is a number inside the JSON text and is compared strictly, so a screen whose id is "7"
 * doesn't match.
 */
const orderPath = JSON.stringify({ stack: "OrdersStack", screen: "Order", params: { id: 7 } });
/**
 * The demo store's current account must be 1: `otherStore` differs from `order` only in the
 * account and has to stay. `broken` can't be parsed and must count as no match instead of stopping
 * the removal.
 */
const notices = {
  order: { order_id: "7", account_id: "1" },
  otherStore: { order_id: "7", account_id: "2" },
  ticket: { ticket_id: "7" },
  campaign: { advertising_campaign_id: "5" },
  path: { path: orderPath },
  broken: { path: "{" },
  empty: {},
};

let lastCase = 0;

test.each<[string, Parameters<typeof removeDisplayedNotifications>[0], string[]]>([
  ["an order", { order_id: 7 }, ["order"]],
  ["another order", { order_id: 8 }, []],
  ["the campaigns", { advertising_campaign: true }, ["campaign"]],
  ["a path", { path: { screen: "Order", params: { id: 7 } } }, ["path"]],
  ["a path whose id is a text", { path: { screen: "Order", params: { id: "7" } } }, []],
  ["a path without an id", { path: { screen: "Order", params: {} } }, []],
])("%s removes only its own notifications", async (_, shown, removed) => {
  // Gives ids such as "1 order" and "2 order". With the same ids in each case, a notification
  // removed once would be skipped later as already removed.
  const own = `${++lastCase} `;
  for (const [name, data] of Object.entries(notices)) shownNotices.add({ id: own + name, data });
  shownNotices.badge = 1;
  await dispatch(removeDisplayedNotifications(shown));
  const left = phone.notices().map(({ id }) => id);
  expect(Object.keys(notices).filter((name) => !left.includes(own + name))).toEqual(removed);
  // Jest runs as an iPhone, where the app sets the badge itself.
  expect(shownNotices.badge).toBe(removed.length ? 0 : 1);
});

test("each notification lowers the badge once, even if it is removed from several places", async () => {
  for (const id of ["one", "two", "other"]) shownNotices.add({ id, data: { order_id: id === "other" ? "9" : "8" } });
  shownNotices.badge = 5;
  // The order's screen opens before the tapped notification is removed, and the change of route removes it as well.
  await Promise.all([
    dispatch(removeDisplayedNotifications({ order_id: 8 })),
    removeTappedNotice("one"),
    dispatch(removeDisplayedNotifications({ order_id: 8 })),
  ]);
  expect(phone.notices().map(({ id }) => id)).toContain("other");
  // "one" and "two" count once each, whichever call reaches them first: 5 - 2 = 3.
  expect(shownNotices.badge).toBe(3);
});

test("the support chat removes the notifications of its own channel", async () => {
  // Without data only the channel can match.
  shownNotices.add({ id: "support", data: {}, channel: "jivo_sdk_message" });
  shownNotices.add({ id: "chat", data: { chat_id: "4" }, channel: "app" });
  await dispatch(removeDisplayedNotifications({ jivo_sdk_message: true }));
  const left = phone.notices().map(({ id }) => id);
  expect(left).toContain("chat");
  expect(left).not.toContain("support");
});
