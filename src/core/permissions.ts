/*
 * Asks for the phone's permissions and resolves to whether the app has them. The requests go
 * through `request`, which turns both a refusal and a failure into a toast and `false`, so callers
 * only have to check the result.
 */
import { device } from "@/platform/device";
import { type PermissionName, permissions } from "@/platform/permissions";
import { strings } from "@/texts/strings";
import { Toast } from "./notices/toast";

export const requestCameraPermission = () => request("CAMERA");
export const requestAudioRecordingPermission = () => request("RECORD_AUDIO");
export const requestReadStoragePermission = () => request("READ_EXTERNAL_STORAGE");
export const requestNotificationsPermission = () => request("POST_NOTIFICATIONS");

/** From Android 10 on an app may add files to the downloads without asking. */
export const requestWriteStoragePermission = async () =>
  device.os === "ios" || device.androidLevel >= 29 || request("WRITE_EXTERNAL_STORAGE");

/** Shows an error after a refusal. */
async function request(name: PermissionName): Promise<boolean> {
  try {
    // Awaited here so that a rejection ends in the `catch` below and not at the caller.
    const isGranted = await permissions.request(name);
    if (!isGranted) Toast.showError(strings.errors.permissionsNotReceived);
    return isGranted;
  } catch {
    Toast.showError(strings.errors.failedCheckPermissions);
    return false;
  }
}
