// expo-audio needs a global class of this package when its browser build loads.
import "expo-modules-core";
import { useAudioRecorderState } from "expo-audio";
import { useEffect, useState } from "react";
import { attemptLater } from "./attempt";
import { setAudioMode } from "./audioMode";
import { files } from "./files";
import { createRecorder } from "./recorder";
import { pauseSound } from "./sound";

/** In milliseconds. Shorter recordings were started by accident, and contain no sound on Android. */
const SHORTEST = 500;

/** Records while its component is mounted. A recording that wasn't stopped by then is deleted. */
export function useVoiceRecorder(onError: () => void) {
  const [recording] = useState(createRecording);
  const { durationMillis } = useAudioRecorderState(recording.recorder, 250);

  useEffect(() => {
    recording.begin().catch(onError);
    return () => void recording.leave();
  }, []);

  return { seconds: Math.floor(durationMillis / 1000), stop: recording.stop };
}

function createRecording() {
  const recorder = createRecorder();
  let beginning: Promise<void> | undefined;
  let ending: Promise<void> | undefined;
  let beganAt = 0;
  let isTaken = false;

  const record = async () => {
    pauseSound();
    await setAudioMode({ isRecording: true });
    await recorder.prepareToRecordAsync();
    recorder.record();
    beganAt = Date.now();
  };
  const halt = async () => {
    try {
      await beginning;
      await recorder.stop();
    } finally {
      await attemptLater(() => setAudioMode({ isRecording: false }));
    }
  };
  const end = () => {
    ending ??= halt();
    return ending;
  };

  return {
    recorder,
    begin() {
      beginning = record();
      return beginning;
    },
    /** Returns the address of the recording, or nothing if it is too short. */
    async stop() {
      const stoppedAt = Date.now();
      await end();
      isTaken = stoppedAt - beganAt >= SHORTEST;
      return (isTaken && recorder.uri) || undefined;
    },
    async leave() {
      await attemptLater(end);
      const { uri } = recorder;
      if (uri && !isTaken) await attemptLater(() => files.remove(uri));
      recorder.release();
    },
  };
}
