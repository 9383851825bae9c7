import { File, Paths } from "expo-file-system";
import { createRef, useImperativeHandle, useState } from "react";
import { Platform } from "react-native";
import { WebView } from "react-native-webview";
import { cafFromOgg, oggFromCaf, writeOgg } from "./opus";

/** Converts a recording to Ogg Opus and returns the new file's address. Rejects if the phone can't encode Opus. */
export async function toOgg(recording: string, filename: string): Promise<string> {
  const file = new File(recording);
  const ogg = Platform.OS === "ios" ? oggFromCaf(await file.bytes()) : await encodeOpus(await file.base64());
  const saved = new File(Paths.cache, filename);
  saved.create({ overwrite: true });
  saved.write(ogg);
  return saved.uri;
}

/** Android can't record Opus, but its web view can encode it. */
async function encodeOpus(sound: string): Promise<Uint8Array> {
  const packets = (await encoder.current?.encode(sound)) ?? [];
  if (!packets.length) throw new Error("The web view can't encode Opus");
  const bytes = packets.map((packet) => Uint8Array.from(atob(packet), (letter) => letter.charCodeAt(0)));
  return writeOgg({ packets: bytes, channels: 1, preSkip: PRE_SKIP, rate: 48_000 });
}

const encoder = createRef<{ encode: (sound: string) => Promise<string[]> }>();

interface Page {
  id: number;
  html: string;
  /** Called with the packets in Base64, or with none after a failure. */
  end: (packets: string[]) => void;
}

/** The invisible web views of `toOgg`. They are mounted outside the screens, so that closing a chat doesn't stop them. */
export function VoiceToOgg() {
  const [pages, setPages] = useState<Page[]>([]);

  useImperativeHandle(
    encoder,
    () => ({
      encode: (sound) =>
        new Promise((resolve) => {
          const id = Date.now();
          const end = (packets: string[]) => {
            setPages((all) => all.filter((page) => page.id !== id));
            resolve(packets);
          };
          setPages((others) => [...others, { id, html: pageFor(sound), end }]);
          setTimeout(end, PATIENCE, []);
        }),
    }),
    [],
  );

  return pages.map(({ id, html, end }) => (
    <WebView
      key={id}
      // Web views offer their codecs only to pages with a secure address.
      source={{ html, baseUrl: "https://localhost/" }}
      originWhitelist={["https://localhost"]}
      onMessage={({ nativeEvent }) => end(JSON.parse(nativeEvent.data))}
      onError={() => end([])}
      onRenderProcessGone={() => end([])}
      containerStyle={{ position: "absolute", width: 1, height: 1, opacity: 0 }}
    />
  ));
}

/** Makes a received voice message playable: iPhones play Opus only in CAF files. */
export async function toPlayable(ogg: string): Promise<string> {
  if (Platform.OS !== "ios") return ogg;
  const file = new File(ogg.startsWith("file://") ? ogg : `file://${ogg}`);
  const caf = new File(`${file.uri}.caf`);
  if (!caf.exists) {
    caf.create();
    caf.write(cafFromOgg(await file.bytes()));
  }
  return caf.uri;
}

const PATIENCE = 15_000;
const PRE_SKIP = 312;

/** Posts the packets, or an empty list if the web view can't encode Opus. */
const pageFor = (sound: string) => `<script>
const tell = (packets) => window.ReactNativeWebView.postMessage(JSON.stringify(packets));
(async () => {
  const file = Uint8Array.from(atob("${sound}"), (letter) => letter.charCodeAt(0));
  const sound = await new OfflineAudioContext(1, 1, 48000).decodeAudioData(file.buffer);
  const packets = [];
  const encoder = new AudioEncoder({
    output: (chunk) => {
      const packet = new Uint8Array(chunk.byteLength);
      chunk.copyTo(packet);
      packets.push(btoa(String.fromCharCode(...packet)));
    },
    error: () => tell([]),
  });
  encoder.configure({ codec: "opus", sampleRate: 48000, numberOfChannels: 1, bitrate: 16000 });
  encoder.encode(new AudioData({
    format: "f32-planar",
    sampleRate: 48000,
    numberOfChannels: 1,
    numberOfFrames: sound.length,
    timestamp: 0,
    data: sound.getChannelData(0),
  }));
  await encoder.flush();
  tell(packets);
})().catch(() => tell([]));
</script>`;
