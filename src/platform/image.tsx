import { Image as ExpoImage, type ImageProps as ExpoImageProps } from "expo-image";

export interface ImageProps extends Pick<ExpoImageProps, "style" | "aria-hidden" | "accessibilityLabel"> {
  /** An asset of the app, or a URL. */
  source?: string | number | null;
  /** "cover" by default, which crops the picture to its frame. */
  contentFit?: "cover" | "contain" | "fill";
  contentPosition?: "center" | "top";
}

/** A picture. `recyclingKey` clears it when a list reuses the row for another record. */
export const Image = (props: ImageProps) => <ExpoImage {...props} recyclingKey={String(props.source)} />;

/** Preloads an asset that must be shown offline. Phones have all assets in the app. */
export const preload = (_picture: number) => {};
