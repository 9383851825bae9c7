import { useImperativeHandle, useState } from "react";
import { strings } from "@/texts/strings";
import { Overlay } from "../overlays/OverlayHost";
import { Cropper } from "./Cropper";
import { type CroppedPicture, type CropRequest, cropper } from "./cropPicture";

/** The one cropper that `cropPicture` opens. */
export function CropperModal() {
  const [request, setRequest] = useState<CropRequest>();
  useImperativeHandle(cropper, () => ({ open: setRequest }), []);
  if (!request) return null;

  const { uri, type, done } = request;
  const end = (result?: CroppedPicture) => {
    // A cut that was still being made when the user left the picture as it is must not close the next one.
    setRequest((now) => (now === request ? undefined : now));
    done(result);
  };
  return (
    <Overlay name={strings.editPhoto} close={end}>
      <Cropper key={uri} uri={uri} type={type} onDone={end} />
    </Overlay>
  );
}
