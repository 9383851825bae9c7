// expo-audio needs a global class of this package when its browser build loads.
import "expo-modules-core";
import { AudioModule } from "expo-audio";

const { AudioRecorderWeb } = AudioModule as unknown as { AudioRecorderWeb: typeof AudioModule.AudioRecorder };
const options = { mimeType: "audio/webm;codecs=opus", bitsPerSecond: 32_000 };

type Recorder = typeof import("./recorder");

export const recordingType: Recorder["recordingType"] = { extension: ".webm", mimeType: "audio/webm" };

export const createRecorder: Recorder["createRecorder"] = () => new AudioRecorderWeb(options as object);
