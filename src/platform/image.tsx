import { Image as ExpoImage, type ImageProps as ExpoImageProps } from "expo-image";
import { useRef } from "react";

export interface ImageProps extends Pick<ExpoImageProps, "style" | "aria-hidden" | "accessibilityLabel"> {
  /** An asset of the app, or a URL. */
  source?: string | number | null;
  /** "cover" by default, which crops the picture to its frame. */
  contentFit?: "cover" | "contain" | "fill";
  contentPosition?: "center" | "top";
}

/** Milliseconds before the first retry. The pause doubles each time. */
const FIRST_PAUSE = 3000;

/** A picture. `recyclingKey` clears it when a list reuses the row for another record. */
export function Image(props: ImageProps) {
  const image = useRef<ExpoImage>(null);
  const tries = useRef(0);
  /** An iPhone doesn't retry by itself: without a connection, pictures would stay empty until their screen is left. */
  const retry = () => {
    setTimeout(() => image.current?.reloadAsync().catch(() => undefined), FIRST_PAUSE * 2 ** tries.current);
    tries.current += 1;
  };
  return <ExpoImage {...props} ref={image} recyclingKey={String(props.source)} onError={retry} />;
}

/** Preloads an asset that must be shown offline. Phones have all assets in the app. */
export const preload = (_picture: number) => {};
