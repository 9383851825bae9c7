import { AudioModule, AudioQuality } from "expo-audio";
import { Platform } from "react-native";

/** What it records: Opus where the phone can, which `toOgg` needn't encode again. */
export const recordingType =
  Platform.OS === "ios"
    ? { extension: ".caf", mimeType: "audio/x-caf" }
    : { extension: ".m4a", mimeType: "audio/x-m4a" };

/** Has to be released: the package's own hook does so before a recording can be stopped. */
export const createRecorder = () =>
  new AudioModule.AudioRecorder({
    sampleRate: 48_000,
    numberOfChannels: 1,
    bitRate: 32_000,
    extension: recordingType.extension,
    ...(Platform.OS === "ios"
      ? { outputFormat: "opus", audioQuality: AudioQuality.HIGH }
      : { outputFormat: "mpeg4", audioEncoder: "aac" }),
  });
