import { pickPictures, takePicture } from "@/core/pickFiles";
import type { CompoundAction } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { device } from "@/platform/device";
import type { PickedFile } from "@/platform/filePicker";
import { strings } from "@/texts/strings";
import { ActionSheet } from "../sheets/ActionSheet";
import { cropPicture } from "./cropPicture";

export interface PickedPicture {
  path: string;
  filename?: string;
  type?: string;
}

/** Lets the user take or choose pictures, and crop each of them. A `limit` of 0 is none. */
export const getPicture =
  (receive: (pictures: PickedPicture[]) => void, limit = 0): CompoundAction =>
  (dispatch) =>
    ActionSheet.show({
      options: [strings.takePhotoButtonTitle, strings.chooseFromLibraryButtonTitle],
      callback: async (choice) => {
        if (choice === 0) trackEvent("product_camera_on");
        const files = await dispatch(() => (choice === 0 ? takePicture("photo") : pickPictures("photo", limit)));
        if (files.length > 0) receive(await cropEach(files));
      },
    });

const FIRST_ANDROID_WITH_CROPPER = 26;

async function cropEach(files: PickedFile[]): Promise<PickedPicture[]> {
  const canCrop = device.os === "ios" || device.androidLevel >= FIRST_ANDROID_WITH_CROPPER;
  // The cropper can open only once the phone's camera or picker has closed.
  if (canCrop) await new Promise((resolve) => setTimeout(resolve, 500));
  const pictures: PickedPicture[] = [];
  for (const { uri, name, type } of files) {
    const cropped = canCrop ? await cropPicture({ uri, type }) : undefined;
    if (cropped) pictures.push({ path: cropped.uri, filename: nameAs(cropped.type, name), type: cropped.type });
    else pictures.push({ path: uri, filename: name, type });
  }
  return pictures;
}

/** Cropping saves a "photo.heic" as a JPEG or PNG: services judge a file by the ending of its name. */
const nameAs = (type: string, name?: string) => name?.replace(/\.\w+$/, type === "image/png" ? ".png" : ".jpg");
