import { filePicker, type PickedFile, type PictureKind } from "@/platform/filePicker";
import { strings } from "@/texts/strings";
import { Toast } from "./notices/toast";
import { requestCameraPermission } from "./permissions";

/** Opens the camera. No files when the user goes back, or when it can't open, which the user is told. */
export const takePicture = (kind: PictureKind) =>
  told(async () => ((await requestCameraPermission()) ? filePicker.camera(kind) : []));

/** The same for the phone's pictures and videos; no limit is 0. */
export const pickPictures = (kind: PictureKind, limit?: number) => told(() => filePicker.library(kind, limit), limit);

export const pickDocuments = (limit?: number) => told(() => filePicker.documents(limit), limit);

async function told(pick: () => Promise<PickedFile[]>, limit = 0): Promise<PickedFile[]> {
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
