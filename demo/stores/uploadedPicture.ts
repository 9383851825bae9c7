/*
 * Takes a picture from a multipart form, keeps it under the store's main host and returns its name
 * and URLs.
 */
import type { Context } from "hono";
import { fieldErrors } from "../base/failures";
import { refusals } from "../base/refusals";
import { keepUpload } from "../site/uploads";
import type { StoreEnv } from "./session";

/** The uploaded picture, sent as the part "image[image]", with its new URLs. */
export async function uploadedPicture({ req, var: { store } }: Context<StoreEnv>) {
  const { "image[image]": file } = await req.parseBody();
  // A missing part or plain text is no `File` and is refused like a file of another type.
  if (!(file instanceof File) || !file.type.startsWith("image/")) {
    throw fieldErrors({ image: [refusals[store.language].notPicture] });
  }
  const url = keepUpload(store.account.main_host, file.name, file);
  return { filename: file.name, medium_url: url, original_url: url };
}
