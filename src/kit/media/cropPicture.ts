import { createRef } from "react";

export interface CroppedPicture {
  uri: string;
  type: string;
}

export interface CropRequest {
  uri: string;
  type?: string;
  /** Called without a result when the user doesn't crop the picture. */
  done: (result?: CroppedPicture) => void;
}

export const cropper = createRef<{ open: (request: CropRequest) => void }>();

/** Lets the user crop a picture. Resolves to `undefined` when they don't. */
export const cropPicture = (picture: Omit<CropRequest, "done">) =>
  new Promise<CroppedPicture | undefined>((done) => {
    if (cropper.current) cropper.current.open({ ...picture, done });
    else done(undefined);
  });
