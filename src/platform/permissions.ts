import { requestRecordingPermissionsAsync } from "expo-audio";
import { requestCameraPermissionsAsync } from "expo-image-picker";

export type PermissionName =
  "CAMERA" | "RECORD_AUDIO" | "READ_EXTERNAL_STORAGE" | "WRITE_EXTERNAL_STORAGE" | "POST_NOTIFICATIONS";

/** Android's run-time permissions. iOS asks by itself on first use, except for the camera and the microphone. */
export const permissions = {
  async request(name: PermissionName): Promise<boolean> {
    if (name === "CAMERA") return (await requestCameraPermissionsAsync()).granted;
    if (name === "RECORD_AUDIO") return (await requestRecordingPermissionsAsync()).granted;
    return true;
  },
};
