import { Image as ExpoImage, type ImageProps as ExpoImageProps } from "expo-image";
import { useEffect, useRef } from "react";

export interface ImageProps extends Pick<ExpoImageProps, "style" | "aria-hidden" | "accessibilityLabel"> {
  /** An asset of the app, or a URL. */
  source?: string | number | null;
  /** "cover" by default, which crops the picture to its frame. */
  contentFit?: "cover" | "contain" | "fill";
  contentPosition?: "center" | "top";
}

/** Milliseconds before a retry. The pause doubles each time. */
const FIRST_PAUSE = 3000;
const LONGEST_PAUSE = 60_000;

/** A picture. `recyclingKey` clears it when a list reuses the row for another record. */
export function Image(props: ImageProps) {
  const image = useRef<ExpoImage>(null);
  const pause = useRef(FIRST_PAUSE);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** An iPhone doesn't retry by itself: without a connection, pictures would stay empty until their screen is left. */
  const retry = () => {
    timer.current = setTimeout(() => image.current?.reloadAsync().catch(() => undefined), pause.current);
    pause.current = Math.min(pause.current * 2, LONGEST_PAUSE);
  };
  // A list may reuse the row for another record, whose picture begins with the first pause.
  useEffect(
    () => () => {
      clearTimeout(timer.current);
      pause.current = FIRST_PAUSE;
    },
    [props.source],
  );
  return <ExpoImage {...props} ref={image} recyclingKey={String(props.source)} onError={retry} />;
}

/** Preloads an asset that must be shown offline. Phones have all assets in the app. */
export const preload = (_picture: number) => {};
