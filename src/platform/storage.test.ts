/*
 * Checks how the storage gets its encryption key, with the secure store, the random bytes and MMKV
 * all mocked. Since the storage opens as its module loads, each test sets up the mocks first and
 * then calls `start`, which loads a new copy.
 */
import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY } from "expo-secure-store";

const mockGetItem = jest.fn<string | null, [string]>();
const mockSetItem = jest.fn<void, [string, string, object]>();
const mockOpen = jest.fn();

jest.mock("expo-secure-store", () => ({
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 2,
  getItem: (key: string) => mockGetItem(key),
  setItem: (...args: [string, string, object]) => mockSetItem(...args),
}));
jest.mock("expo-crypto", () => ({
  // Gives 15, 31, 47 and so on to 255. Modulo 64 these are 15, 31, 47 and 63 in turn, so the key
  // is "Pfv_" four times.
  getRandomBytes: (count: number) => new Uint8Array(count).map((_, i) => i * 16 + 15),
}));
jest.mock("react-native-mmkv", () => ({ createMMKV: (options: object) => mockOpen(options) }));

beforeEach(() => {
  jest.resetAllMocks();
  // The reset also removes return values, so the opened store is set anew.
  mockOpen.mockReturnValue({ getString: () => "saved", set: jest.fn(), remove: jest.fn() });
});

test("the first start creates a key of 16 characters, bound to this device, and later starts reuse it", () => {
  mockGetItem.mockReturnValue(null);
  start();
  const [name, key = "", options] = mockSetItem.mock.lastCall ?? [];
  expect(key).toMatch(/^[\w-]{16}$/);
  expect(options).toEqual({ keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY });
  expect(mockOpen).toHaveBeenCalledWith(expect.objectContaining({ encryptionKey: key }));

  // Answers only to the name under which the key was saved.
  mockGetItem.mockImplementation((asked) => (asked === name ? key : null));
  expect(start().read("users")).toBe("saved");
  expect(mockSetItem).toHaveBeenCalledTimes(1);
  expect(mockOpen).toHaveBeenLastCalledWith(expect.objectContaining({ encryptionKey: key }));
});

test.each([
  ["the key can't be read", () => mockGetItem.mockImplementation(fail)],
  ["a new key can't be kept", () => mockSetItem.mockImplementation(fail)],
])("when %s, the saved state stays untouched and the app runs without it", (_, breakIt) => {
  mockGetItem.mockReturnValue(null);
  breakIt();
  const storage = start();
  storage.write("users", "{}");
  storage.remove("users");
  expect(storage.read("users")).toBeUndefined();
  // The key is worked out before `createMMKV` is called, so a failure there leaves the store
  // unopened.
  expect(mockOpen).not.toHaveBeenCalled();
});

function start() {
  let started: typeof import("./storage") | undefined;
  // A registry of its own makes `require` run the module again, like a new start of the app.
  jest.isolateModules(() => {
    started = require("./storage");
  });
  if (!started) throw new Error("The module did not load");
  return started.storage;
}

function fail(): never {
  throw new Error("The phone is locked");
}
