import { type Ref, useImperativeHandle, useState } from "react";
import { strings } from "@/texts/strings";
import { DarkScreen } from "../overlays/DarkScreen";
import { Overlay } from "../overlays/OverlayHost";
import { GalleryWithAutoSize } from "./GalleryWithAutoSize";

interface GalleryData {
  imageUris: string[];
  initialIndex?: number;
}

export interface GalleryHandle {
  show: (data: GalleryData) => void;
}

/** Full-screen pictures that can be swiped and zoomed. */
export function GalleryModal({ ref }: { ref?: Ref<GalleryHandle> }) {
  const [shown, setShown] = useState<GalleryData>();
  useImperativeHandle(ref, () => ({ show: setShown }), []);
  if (!shown) return null;

  const close = () => setShown(undefined);
  return (
    <Overlay name={strings.buttons.photo} close={close}>
      <DarkScreen onClose={close}>
        <GalleryWithAutoSize data={shown.imageUris} initialIndex={shown.initialIndex} />
      </DarkScreen>
    </Overlay>
  );
}
