import { act, render, screen } from "@testing-library/react-native";
import { Platform } from "react-native";
import { WebView, type WebViewProps } from "react-native-webview";
import { files } from "@/platform/files";
import { VoiceToOgg } from "@/platform/VoiceToOgg";
import { convertVoice } from "./attachments";

jest.mock("expo-file-system", () => ({
  Paths: { cache: "file:///cache" },
  File: class {
    uri: string;
    constructor(...parts: string[]) {
      this.uri = parts.join("/");
    }
    base64 = async () => "AAAA";
    create = () => undefined;
    write = () => undefined;
  },
}));

const recording = {
  path: "file:///voice.m4a",
  filename: "voice.m4a",
  content_type: "audio/x-m4a",
  byte_size: 9,
  isVoice: true,
};

test.each<[string, (page: WebViewProps) => void, object]>([
  [
    "converted to Ogg if Android's web view can encode Opus",
    ({ onMessage }) => onMessage?.({ nativeEvent: { data: '["AAAA"]' } } as never),
    { path: "file:///cache/voice.ogg", filename: "voice.ogg", content_type: "audio/ogg", byte_size: 5 },
  ],
  ["left as it is if the web view can't", ({ onMessage }) => onMessage?.({ nativeEvent: { data: "[]" } } as never), {}],
  ["left as it is if the phone ends the web view", ({ onRenderProcessGone }) => onRenderProcessGone?.({} as never), {}],
  ["left as it is if the web view doesn't answer", () => jest.advanceTimersByTime(20_000), {}],
])("a voice message is %s", async (_, answer, changes) => {
  jest.useFakeTimers();
  jest.replaceProperty(Platform, "OS", "android");
  jest.spyOn(files, "info").mockResolvedValue({ name: "voice.ogg", size: 5 });
  render(<VoiceToOgg />);
  const converting = convertVoice(recording);
  await act(async () => undefined);
  await act(async () => answer(screen.UNSAFE_getByType(WebView).props));
  expect(await converting).toEqual({ ...recording, ...changes });
  expect(screen.UNSAFE_queryByType(WebView)).toBeNull();
});
