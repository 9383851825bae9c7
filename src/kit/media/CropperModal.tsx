import { useImperativeHandle, useState } from "react";
import { strings } from "@/texts/strings";
import { Overlay } from "../overlays/OverlayHost";
import { Cropper } from "./Cropper";
import { type CroppedPicture, type CropRequest, cropper } from "./cropPicture";

/** Mounted once for the whole app: `cropPicture` opens it. */
export function CropperModal() {
  const [request, setRequest] = useState<CropRequest>();
  useImperativeHandle(cropper, () => ({ open: setRequest }), []);
  if (!request) return null;

  const { uri, type, done } = request;
  const end = (result?: CroppedPicture) => {
    // Cropping may finish after the user has cancelled it: then it must not close the next picture.
    setRequest((now) => (now === request ? undefined : now));
    done(result);
  };
  return (
    <Overlay name={strings.editPhoto} close={end}>
      <Cropper key={uri} uri={uri} type={type} onDone={end} />
    </Overlay>
  );
}
