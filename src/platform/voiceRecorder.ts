// The recorder's browser build finds a class there when it loads.
import "expo-modules-core";
import {
  AudioQuality,
  type RecordingOptions,
  setAudioModeAsync,
  useAudioRecorder,
  useAudioRecorderState,
} from "expo-audio";
import { useEffect, useRef } from "react";
import { attemptLater } from "./attempt";
import { files } from "./files";

/** Opus where the phone can, so that `VoiceToOgg` has little to do. */
const options: RecordingOptions = {
  extension: ".m4a",
  sampleRate: 48_000,
  numberOfChannels: 1,
  bitRate: 32_000,
  ios: { extension: ".caf", outputFormat: "opus", audioQuality: AudioQuality.HIGH },
  android: { outputFormat: "mpeg4", audioEncoder: "aac" },
  web: { mimeType: "audio/webm;codecs=opus", bitsPerSecond: 32_000 },
};

/** Records for as long as its component is there. What nobody stopped is thrown away. */
export function useVoiceRecorder(onError: () => void) {
  const recorder = useAudioRecorder(options);
  const { durationMillis } = useAudioRecorderState(recorder, 250);
  const beginning = useRef<Promise<void>>(undefined);
  const isStopped = useRef(false);

  const begin = async () => {
    await setAudioModeAsync({ allowsRecording: true, playsInSilentMode: true });
    await recorder.prepareToRecordAsync();
    if (!isStopped.current) recorder.record();
  };
  /** Gives the address of the recording. */
  const stop = async () => {
    isStopped.current = true;
    await beginning.current;
    await recorder.stop();
    await attemptLater(() => setAudioModeAsync({ allowsRecording: false, playsInSilentMode: true }));
    if (!recorder.uri) throw new Error("Nothing was recorded");
    return recorder.uri;
  };

  useEffect(() => {
    beginning.current = begin();
    beginning.current.catch(onError);
    return () => {
      if (!isStopped.current) attemptLater(async () => files.remove(await stop()));
    };
  }, []);

  return { seconds: Math.floor(durationMillis / 1000), stop };
}
