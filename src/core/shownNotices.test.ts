import { phone, shownNotices } from "@/platform/phone.web";
import { removeDisplayedNotifications } from "./shownNotices";

jest.mock("@/platform/notices", () => jest.requireActual("@/platform/notices.web"));

const orderPath = JSON.stringify({ stack: "OrdersStack", screen: "Order", params: { id: 7 } });
const notices = {
  order: { order_id: "7" },
  ticket: { ticket_id: "7" },
  campaign: { advertising_campaign_id: "5" },
  path: { path: orderPath },
  broken: { path: "{" },
  empty: {},
};

test.each<[string, Parameters<typeof removeDisplayedNotifications>[0], string[]]>([
  ["an order", { order_id: 7 }, ["order"]],
  ["another order", { order_id: 8 }, []],
  ["the campaigns", { advertising_campaign: true }, ["campaign"]],
  ["a path", { path: { screen: "Order", params: { id: 7 } } }, ["path"]],
  ["a path whose id is a text", { path: { screen: "Order", params: { id: "7" } } }, []],
  ["a path without an id", { path: { screen: "Order", params: {} } }, []],
])("%s takes only its own notices away", async (_, shown, removed) => {
  for (const [id, data] of Object.entries(notices)) shownNotices.add({ id, data });
  shownNotices.badge = 1;
  await removeDisplayedNotifications(shown);
  const left = phone.notices().map(({ id }) => id);
  expect(Object.keys(notices).filter((id) => !left.includes(id))).toEqual(removed);
  // Jest plays an iPhone, where the app counts its badge itself.
  expect(shownNotices.badge).toBe(removed.length ? 0 : 1);
});
