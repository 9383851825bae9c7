import { AudioModule, AudioQuality } from "expo-audio";
import { Platform } from "react-native";

/** Has to be released: the package's own hook does so before a recording can be stopped. */
export const createRecorder = () =>
  new AudioModule.AudioRecorder({
    sampleRate: 48_000,
    numberOfChannels: 1,
    bitRate: 32_000,
    // Opus where the phone can, so that `VoiceToOgg` has little to do.
    ...(Platform.OS === "ios"
      ? { extension: ".caf", outputFormat: "opus", audioQuality: AudioQuality.HIGH }
      : { extension: ".m4a", outputFormat: "mpeg4", audioEncoder: "aac" }),
  });
