import { createRef } from "react";

export interface CroppedPicture {
  uri: string;
  type: string;
}

export interface CropRequest {
  uri: string;
  type?: string;
  /** Gets nothing when the picture stays as it is. */
  done: (result?: CroppedPicture) => void;
}

export const cropper = createRef<{ open: (request: CropRequest) => void }>();

/** Lets the user cut a picture, from anywhere. Gives nothing when they leave it as it is. */
export const cropPicture = (picture: Omit<CropRequest, "done">) =>
  new Promise<CroppedPicture | undefined>((done) => {
    if (cropper.current) cropper.current.open({ ...picture, done });
    else done(undefined);
  });
