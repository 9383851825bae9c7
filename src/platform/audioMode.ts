import { setAudioModeAsync } from "expo-audio";

let isRecording = false;

/** Plays sounds on a muted phone, too. Every call sets `allowsRecording`: without it an iPhone stops recording. */
export function setAudioMode(change?: { isRecording: boolean }): Promise<void> {
  isRecording = change?.isRecording ?? isRecording;
  return setAudioModeAsync({ allowsRecording: isRecording, playsInSilentMode: true });
}
