import { filePicker, type PickedFile, type PictureKind } from "@/platform/filePicker";
import { strings } from "@/texts/strings";
import { Toast } from "./notices/toast";
import { requestCameraPermission } from "./permissions";

/** Opens the camera. Returns no files if the user cancels or it can't open; the latter shows a toast. */
export const takePicture = (kind: PictureKind) =>
  withErrorToast(async () => ((await requestCameraPermission()) ? filePicker.camera(kind) : []));

/** The same with the phone's gallery. A limit of 0 means no limit. */
export const pickPictures = (kind: PictureKind, limit?: number) =>
  withErrorToast(() => filePicker.library(kind, limit), limit);

export const pickDocuments = (limit?: number) => withErrorToast(() => filePicker.documents(limit), limit);

async function withErrorToast(pick: () => Promise<PickedFile[]>, limit = 0): Promise<PickedFile[]> {
  try {
    const files = await pick();
    if (!limit || files.length <= limit) return files;
    Toast.showNormal(strings.errors.tooManyFiles(limit));
    return files.slice(0, limit);
  } catch {
    Toast.showError(strings.errors.filePickerError);
    return [];
  }
}
