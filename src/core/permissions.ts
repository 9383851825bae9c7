import { type PermissionName, permissions } from "@/platform/permissions";
import { strings } from "@/texts/strings";
import { Toast } from "./notices/toast";

export const requestCameraPermission = () => request("CAMERA");
export const requestAudioRecordingPermission = () => request("RECORD_AUDIO");
export const requestReadStoragePermission = () => request("READ_EXTERNAL_STORAGE");
export const requestWriteStoragePermission = () => request("WRITE_EXTERNAL_STORAGE");
export const requestNotificationsPermission = () => request("POST_NOTIFICATIONS");

/** Tells the user what a refusal means. */
async function request(name: PermissionName): Promise<boolean> {
  try {
    const isGranted = await permissions.request(name);
    if (!isGranted) Toast.showError(strings.errors.permissionsNotReceived);
    return isGranted;
  } catch {
    Toast.showError(strings.errors.failedCheckPermissions);
    return false;
  }
}
