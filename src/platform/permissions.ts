import { requestRecordingPermissionsAsync } from "expo-audio";
import { requestCameraPermissionsAsync } from "expo-image-picker";

export type PermissionName =
  "CAMERA" | "RECORD_AUDIO" | "READ_EXTERNAL_STORAGE" | "WRITE_EXTERNAL_STORAGE" | "POST_NOTIFICATIONS";

/** Android's questions to the phone's owner. An iPhone asks by itself when something is used, except for these two. */
export const permissions = {
  async request(name: PermissionName): Promise<boolean> {
    if (name === "CAMERA") return (await requestCameraPermissionsAsync()).granted;
    if (name === "RECORD_AUDIO") return (await requestRecordingPermissionsAsync()).granted;
    return true;
  },
};
