import { File, Paths } from "expo-file-system";
import { useEffect, useState } from "react";
import { Platform } from "react-native";
import { WebView } from "react-native-webview";
import { cafFromOgg, oggFromCaf, writeOgg } from "./opus";

interface VoiceToOggProps {
  /** Where the recording lies. */
  recording: string;
  /** What the file is to be called, without an ending. */
  name: string;
  /** What can't be turned comes as it was recorded. */
  onDone: (file: VoiceFile) => void;
}

export interface VoiceFile {
  path: string;
  filename: string;
  content_type: string;
}

/** Turns a recording into what all messengers play. Nothing is seen of it. */
export function VoiceToOgg({ recording, name, onDone }: VoiceToOggProps) {
  const [page, setPage] = useState<string>();

  const end = (ogg: Uint8Array) => onDone({ ...write(`${name}.ogg`, ogg), content_type: "audio/ogg" });
  const giveUp = () => {
    const ending = recording.split(".").at(-1);
    onDone({
      path: recording,
      filename: `${name}.${ending}`,
      content_type: ending === "caf" ? "audio/x-caf" : "audio/x-m4a",
    });
  };
  const begin = async () => {
    const file = new File(recording);
    if (Platform.OS === "ios") end(oggFromCaf(await file.bytes()));
    else setPage(pageFor(await file.base64()));
  };
  const receive = (text: string) => {
    const packets: string[] = JSON.parse(text);
    if (!packets.length) return giveUp();
    const bytes = packets.map((packet) => Uint8Array.from(atob(packet), (letter) => letter.charCodeAt(0)));
    end(writeOgg({ packets: bytes, channels: 1, preSkip: PRE_SKIP, rate: 48_000 }));
  };

  useEffect(() => {
    begin().catch(giveUp);
  }, [recording]);
  useEffect(() => {
    if (!page) return;
    const timer = setTimeout(giveUp, PATIENCE);
    return () => clearTimeout(timer);
  }, [page]);

  return (
    page && (
      <WebView
        // Only a page of a safe address may use the phone's codecs.
        source={{ html: page, baseUrl: "https://localhost/" }}
        originWhitelist={["https://localhost"]}
        onMessage={({ nativeEvent }) => receive(nativeEvent.data)}
        onError={giveUp}
        containerStyle={{ position: "absolute", width: 1, height: 1, opacity: 0 }}
      />
    )
  );
}

/** Of a voice message that has come: an iPhone plays the same sound in a file of its own. */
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

function write(filename: string, content: Uint8Array) {
  const file = new File(Paths.cache, filename);
  file.create({ overwrite: true });
  file.write(content);
  return { path: file.uri, filename };
}

const PATIENCE = 15_000;
const PRE_SKIP = 312;

/** Android records no Opus, but its web view can make it. An empty answer says that it can't. */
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
