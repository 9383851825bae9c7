import { getDocumentAsync } from "expo-document-picker";
import {
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  type MediaType,
  UIImagePickerPreferredAssetRepresentationMode as Representation,
  VideoExportPreset,
} from "expo-image-picker";

export interface PickedFile {
  uri: string;
  name?: string;
  /** Its MIME type. */
  type?: string;
  size?: number;
}

export type PictureKind = "photo" | "video" | "mixed";

/** The phone's own screens for taking and choosing files. They return nothing if cancelled, and reject if they can't open. */
export const filePicker = {
  camera: async (kind: PictureKind) => pickedPictures(await launchCameraAsync(optionsFor(kind))),

  /** The limit 0 means none. Browsers and some phones ignore the limit. */
  library: async (kind: PictureKind, limit = 0) =>
    pickedPictures(
      await launchImageLibraryAsync({
        ...optionsFor(kind),
        allowsMultipleSelection: limit !== 1,
        selectionLimit: limit,
        orderedSelection: true,
        shouldDownloadFromNetwork: true,
        // iPhones convert videos to mp4 then. Chats can't play their usual .mov files.
        videoExportPreset: VideoExportPreset.HighestQuality,
      }),
    ),

  /** Files of any kind, copied into the app's cache. */
  async documents(limit = 0): Promise<PickedFile[]> {
    const { assets } = await getDocumentAsync({ type: "*/*", multiple: limit !== 1, copyToCacheDirectory: true });
    return (assets ?? []).map(({ uri, name, mimeType, size }) => ({ uri, name, type: mimeType, size }));
  },
};

const mediaTypes: Record<PictureKind, MediaType[]> = {
  photo: ["images"],
  video: ["videos"],
  mixed: ["images", "videos"],
};

const optionsFor = (kind: PictureKind): ImagePickerOptions => ({
  mediaTypes: mediaTypes[kind],
  quality: 1,
  // iPhones convert HEIC pictures to JPEG then, which all servers and messengers accept.
  preferredAssetRepresentationMode: Representation.Compatible,
});

const pickedPictures = ({ assets }: ImagePickerResult): PickedFile[] =>
  (assets ?? []).map(({ uri, fileName, mimeType, fileSize }) => ({
    uri,
    name: fileName ?? undefined,
    type: mimeType,
    size: fileSize,
  }));
