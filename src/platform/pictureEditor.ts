import { ImageManipulator, SaveFormat } from "expo-image-manipulator";

export interface Area {
  originX: number;
  originY: number;
  width: number;
  height: number;
}

/** Opens a picture file to be shown and cut. Its size is the one that counts: it stands upright, as it is seen. */
export async function openPicture(uri: string) {
  const image = await ImageManipulator.manipulate(uri).renderAsync();
  return {
    image,
    width: image.width,
    height: image.height,
    /** Saves a part of it as a new file. Only a picture that may be transparent stays a PNG. */
    async cut(area: Area, type?: string) {
      const isPng = type === "image/png";
      const part = await ImageManipulator.manipulate(image).crop(area).renderAsync();
      const { uri } = await part.saveAsync({ format: isPng ? SaveFormat.PNG : SaveFormat.JPEG, compress: 0.9 });
      part.release();
      return { uri, type: isPng ? "image/png" : "image/jpeg" };
    },
    /** Frees the memory that a large picture takes. */
    close: () => image.release(),
  };
}

export type OpenPicture = Awaited<ReturnType<typeof openPicture>>;
