// Mocks for tests that render the whole app, in addition to those of jestSetup.ts.

import { AppState } from "react-native";

Object.assign(AppState, { currentState: "active" });
// Jest's usual mock records each call, and React calls this all the time.
performance.now = () => Date.now();
globalThis.requestIdleCallback ??= (run) => setTimeout(run) as unknown as number;

jest.mock("@react-native-firebase/messaging", () => ({
  getMessaging: () => ({}),
  getToken: async () => "address",
  getAPNSToken: async () => "address",
  requestPermission: async () => 1,
  onMessage: () => () => {},
  onTokenRefresh: () => () => {},
  setBackgroundMessageHandler: () => {},
}));

jest.mock("expo-notifications", () => ({
  AndroidImportance: {},
  setNotificationHandler: () => {},
  getLastNotificationResponse: () => null,
  addNotificationResponseReceivedListener: () => {},
  getPresentedNotificationsAsync: async () => [],
  setNotificationChannelAsync: async () => {},
  setBadgeCountAsync: async () => {},
}));

jest.mock("expo-audio", () => ({
  AudioQuality: {},
  setAudioModeAsync: async () => {},
  useAudioPlayer: () => ({ play() {}, pause() {} }),
  useAudioPlayerStatus: () => ({ playing: false, currentTime: 0, duration: 5 }),
  useAudioRecorder: () => ({}),
  useAudioRecorderState: () => ({}),
}));

jest.mock("expo-video", () => ({
  setVideoCacheSizeAsync: async () => {},
  useVideoPlayer: () => ({ play() {}, addListener: () => ({ remove() {} }) }),
  VideoView: "VideoView",
}));

jest.mock("@react-native-community/datetimepicker", () => ({ __esModule: true, default: "DateTimePicker" }));

jest.mock("react-native-pdf-light", () => ({
  PdfUtil: { getPageSizes: async () => [{ width: 210, height: 297 }] },
  PdfView: "PdfView",
}));

jest.mock("react-native-blob-util", () => {
  const request = Object.assign(Promise.resolve({ info: () => ({ status: 200 }) }), { progress: () => {} });
  return {
    __esModule: true,
    default: {
      fs: { dirs: { DocumentDir: "/documents", CacheDir: "/cache" }, exists: async () => false, mv: async () => {} },
      config: () => ({ fetch: () => request }),
    },
  };
});

jest.mock("@/kit/html/editor/HtmlEditorPage", () => ({ __esModule: true, default: "HtmlEditorPage" }));
jest.mock("@/platform/socket", () => ({ openSocket: () => ({ close() {}, send() {} }) }));

// Jest has no layout: with these sizes lists render their first rows.
jest.mock("@shopify/flash-list/dist/recyclerview/utils/measureLayout", () => {
  const screen = { x: 0, y: 0, width: 390, height: 844 };
  return {
    ...jest.requireActual("@shopify/flash-list/dist/recyclerview/utils/measureLayout"),
    measureParentSize: () => screen,
    measureFirstChildLayout: () => screen,
    measureItemLayout: () => ({ ...screen, height: 64 }),
  };
});
