import { ImageManipulator, SaveFormat } from "expo-image-manipulator";

export interface Area {
  originX: number;
  originY: number;
  width: number;
  height: number;
}

/** Loads a picture to be shown and cropped. Width and height are those after its EXIF rotation. */
export async function openPicture(uri: string) {
  const image = await loadPicture(uri);
  return {
    image,
    width: image.width,
    height: image.height,
    /** Saves the cropped area as a new file: a PNG, which may be transparent, stays one, all others become JPEGs. */
    async cut(area: Area, type?: string) {
      const isPng = type === "image/png";
      const part = await ImageManipulator.manipulate(image).crop(area).renderAsync();
      const { uri } = await part.saveAsync({ format: isPng ? SaveFormat.PNG : SaveFormat.JPEG, compress: 0.9 });
      part.release();
      return { uri, type: isPng ? "image/png" : "image/jpeg" };
    },
    /** Frees the memory of the decoded picture. */
    close: () => image.release(),
  };
}

/** Android crashes an app that draws a bitmap of more than 26 megapixels; cameras take up to 200. */
const MOST_PIXELS = 24_000_000;

async function loadPicture(uri: string) {
  const image = await ImageManipulator.manipulate(uri).renderAsync();
  const excess = (image.width * image.height) / MOST_PIXELS;
  if (excess <= 1) return image;
  const width = Math.floor(image.width / Math.sqrt(excess));
  const smaller = await ImageManipulator.manipulate(image).resize({ width }).renderAsync();
  image.release();
  return smaller;
}

export type OpenPicture = Awaited<ReturnType<typeof openPicture>>;
