import { Image as ExpoImage, type ImageProps as ExpoImageProps } from "expo-image";

export interface ImageProps extends Pick<ExpoImageProps, "style" | "aria-hidden" | "accessibilityLabel"> {
  /** One of the app's own pictures, or an address. */
  source?: string | number | null;
  /** How it fills its frame; the usual way cuts off what does not fit. */
  contentFit?: "cover" | "contain" | "fill";
  contentPosition?: "center" | "top";
}

/** A picture, from the app or from elsewhere. In a row that a list uses again nothing stays of the former record's. */
export const Image = (props: ImageProps) => <ExpoImage {...props} recyclingKey={String(props.source)} />;

/** For a picture that has to be there without a network. Phones have all of the app's own. */
export const keepAtHand = (_picture: number) => {};
