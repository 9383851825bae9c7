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

/** The phone's own screens for taking and choosing files. They give nothing when the owner leaves them, and fail when they can't open. */
export const filePicker = {
  camera: async (kind: PictureKind) => pickedPictures(await launchCameraAsync(optionsFor(kind))),

  /** No limit is 0. Browsers and some phones let their owner pick more all the same. */
  library: async (kind: PictureKind, limit = 0) =>
    pickedPictures(
      await launchImageLibraryAsync({
        ...optionsFor(kind),
        allowsMultipleSelection: limit !== 1,
        selectionLimit: limit,
        orderedSelection: true,
        shouldDownloadFromNetwork: true,
        // An iPhone hands over .mov files otherwise, which chats offer only as a download.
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
  // Not every server and messenger reads an iPhone's own kind of pictures.
  preferredAssetRepresentationMode: Representation.Compatible,
});

const pickedPictures = ({ assets }: ImagePickerResult): PickedFile[] =>
  (assets ?? []).map(({ uri, fileName, mimeType, fileSize }) => ({
    uri,
    name: fileName ?? undefined,
    type: mimeType,
    size: fileSize,
  }));
