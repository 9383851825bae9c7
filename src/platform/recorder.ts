import { AudioModule, AudioQuality } from "expo-audio";
import { Platform } from "react-native";

/** The file type of recordings. iPhones record Opus, which `toOgg` doesn't have to encode again. */
export const recordingType =
  Platform.OS === "ios"
    ? { extension: ".caf", mimeType: "audio/x-caf" }
    : { extension: ".m4a", mimeType: "audio/x-m4a" };

/** Not the package's own hook: that releases the recorder at unmount, before the recording can be stopped. */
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
