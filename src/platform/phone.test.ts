/**
 * Tests the simulated phone across page reloads. Each reload loads the module afresh, while this
 * map stands in for the browser's storage and carries the state over. Signals and listeners belong
 * to one load and don't carry over.
 */
const kept = new Map<string, string>();

beforeAll(() => {
  // A missing key must give null as in a browser, so that the module falls back to an empty state.
  const localStorage = { getItem: (key: string) => kept.get(key) ?? null, setItem: kept.set.bind(kept) };
  Object.assign(globalThis, { localStorage, navigator: { language: "ru-RU" } });
});
beforeEach(() => kept.clear());

test("traits survive every reload, an initial link and notification only the next one", () => {
  const { phone } = reload();
  phone.set({ os: "ios", country: "KZ" });
  phone.link("tarvelo://login/abc", "initial");
  phone.push({ id: "1", data: { order_id: 7 } }, "initial");
  expect(reload().atStart.os).toBe("ios");

  // Set again because the reload above has already used up the first link.
  phone.link("tarvelo://login/abc", "initial");
  const second = reload();
  expect(second.atStart.link).toBe("tarvelo://login/abc");
  expect(second.traits.country).toBe("KZ");
  expect(reload().atStart.link).toBeUndefined();
});

test("a push in the background reaches the handler and is shown; a tap on it waits for a listener", async () => {
  const { phone, noticePresses, backgroundHandler } = reload();
  const handler = jest.fn();
  backgroundHandler.current = handler;
  await phone.push({ id: "1", data: { order_id: 7 }, notification: { title: "New order" } }, "background");
  expect(handler).toHaveBeenCalledWith(expect.objectContaining({ id: "1", data: { order_id: "7" } }));

  const restarted = reload();
  expect(restarted.phone.notices()).toEqual([{ id: "1", title: "New order", data: { order_id: "7" } }]);
  // Nobody listens in the restarted module, so the tap is held there until `takeWaiting`, which
  // hands it out once.
  restarted.phone.press("1");
  expect(restarted.phone.notices()).toEqual([]);
  expect(restarted.noticePresses.takeWaiting()?.id).toBe("1");
  expect(restarted.noticePresses.takeWaiting()).toBeUndefined();

  const heard = jest.fn();
  noticePresses.on(heard);
  // Goes to the first load again, whose `noticePresses` now has a listener, so nothing is left
  // waiting.
  await phone.push({ id: "2" }, "opened");
  expect(heard).toHaveBeenCalledWith({ id: "2", data: {} });
  expect(noticePresses.takeWaiting()).toBeUndefined();
});

function reload() {
  let loaded: typeof import("./phone.web") | undefined;
  jest.isolateModules(() => {
    loaded = require("./phone.web");
  });
  if (!loaded) throw new Error("The module did not load");
  return loaded;
}
