// Mocks for native modules and for what only a built app has.

jest.mock("react-native-safe-area-context", () => require("react-native-safe-area-context/jest/mock").default);

jest.mock("expo-constants", () => ({
  __esModule: true,
  default: {
    expoConfig: jest.requireActual("../app.config").default,
    getWebViewUserAgentAsync: async () => "Phone",
  },
}));

jest.mock("react-native-mmkv", () => ({
  createMMKV: () => {
    const texts = new Map<string, string>();
    return {
      getString: (key: string) => texts.get(key),
      set: (key: string, text: string) => texts.set(key, text),
      remove: (key: string) => texts.delete(key),
    };
  },
}));

jest.mock("@/platform/crashes", () => ({ crashes: { record: jest.fn(), setUser: jest.fn() } }));
jest.mock("@/platform/usage", () => ({
  usage: { event: jest.fn(), screen: jest.fn(), setUser: jest.fn(), setStore: jest.fn() },
}));

jest.mock("react-native-webview", () => ({ WebView: "WebView" }));
jest.mock("expo-audio", () => ({}));
jest.mock("react-native-blob-util", () => ({ __esModule: true, default: {} }));

// Presses are ignored for a moment after a screen appears, but tests press at once.
jest.mock("@/core/navigation/restPresses", () => ({ restPresses: jest.fn() }));

// Tests have no network. With one, `connection` would tell that it is back.
globalThis.fetch = () => Promise.reject(new Error("Offline"));
