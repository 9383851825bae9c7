import { strings } from "@/texts/strings";
import { LargePicture } from "./LargePicture";
import { ZoomablePages } from "./ZoomablePages";

interface GalleryProps {
  /** Addresses on the web or paths on the phone. */
  data: string[];
  initialIndex?: number;
}

/** Pictures in the room that is there. */
export const GalleryWithAutoSize = ({ data, initialIndex }: GalleryProps) => (
  <ZoomablePages
    count={data.length}
    initialIndex={initialIndex}
    name={strings.photo}
    renderPage={({ place, ...page }) => <LargePicture uri={data[place] ?? ""} {...page} />}
  />
);
