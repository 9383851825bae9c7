import { requestCameraPermissionsAsync } from "expo-image-picker";

export type PermissionName =
  "CAMERA" | "RECORD_AUDIO" | "READ_EXTERNAL_STORAGE" | "WRITE_EXTERNAL_STORAGE" | "POST_NOTIFICATIONS";

/** Android's questions to the phone's owner. An iPhone asks by itself when something is used, except for the camera. */
export const permissions = {
  request: async (name: PermissionName): Promise<boolean> =>
    name !== "CAMERA" || (await requestCameraPermissionsAsync()).granted,
};
