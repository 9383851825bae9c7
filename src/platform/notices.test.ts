/**
 * Loads notices.ts several times like restarts of the app, while the mocked storage outlives each
 * load.
 */
const mockStored = new Map<string, string>();
const mockStarter = { current: "a" };

jest.mock("./storage", () => ({
  storage: {
    read: (key: string) => mockStored.get(key),
    write: (key: string, text: string) => mockStored.set(key, text),
  },
}));
jest.mock("expo-notifications", () => ({
  DEFAULT_ACTION_IDENTIFIER: "tap",
  setNotificationHandler: () => {},
  addNotificationResponseReceivedListener: () => {},
  getLastNotificationResponse: () => ({
    actionIdentifier: "tap",
    notification: { request: { identifier: mockStarter.current, trigger: null, content: { data: { order_id: "7" } } } },
  }),
}));

test("a notification that started the app is ignored when the phone reports it again at a later start", () => {
  expect(start()?.data).toEqual({ order_id: "7" });
  expect(start()).toBeUndefined();
  mockStarter.current = "b";
  expect(start()?.id).toBe("b");
});

/**
 * A fresh module registry makes the top-level code of notices.ts run again. The starter's id meets
 * the stored one there: "a" against nothing, "a" against "a", then "b" against "a".
 */
function start() {
  let starter: import("./notices").Notice | undefined;
  jest.isolateModules(() => {
    starter = require("./notices").notices.takeInitial();
  });
  return starter;
}
