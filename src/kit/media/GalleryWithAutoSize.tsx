import { strings } from "@/texts/strings";
import { LargePicture } from "./LargePicture";
import { ZoomablePages } from "./ZoomablePages";

interface GalleryProps {
  /** URLs, or paths of files on the phone. */
  data: string[];
  initialIndex?: number;
}

/** Pictures that fill the available space and can be swiped and zoomed. */
export const GalleryWithAutoSize = ({ data, initialIndex }: GalleryProps) => (
  <ZoomablePages
    count={data.length}
    initialIndex={initialIndex}
    name={strings.photo}
    renderPage={({ place, ...page }) => <LargePicture uri={data[place] ?? ""} {...page} />}
  />
);
