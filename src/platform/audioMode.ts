import { setAudioModeAsync } from "expo-audio";

let isRecording = false;

/** Has voices heard although the phone is muted. An iPhone records only while it is told so, whatever else it is told. */
export function setAudioMode(change?: { isRecording: boolean }): Promise<void> {
  isRecording = change?.isRecording ?? isRecording;
  return setAudioModeAsync({ allowsRecording: isRecording, playsInSilentMode: true });
}
