import type { Context } from "hono";
import { fieldErrors } from "../base/failures";
import { refusals } from "../base/refusals";
import { keepUpload } from "../site/uploads";
import type { StoreEnv } from "./session";

/** The picture that came as the part "image[image]", with the addresses where it can be seen from now on. */
export async function uploadedPicture({ req, var: { store } }: Context<StoreEnv>) {
  const { "image[image]": file } = await req.parseBody();
  if (!(file instanceof File) || !file.type.startsWith("image/")) {
    throw fieldErrors({ image: [refusals[store.language].notPicture] });
  }
  const url = keepUpload(store.account.main_host, file.name, file);
  return { filename: file.name, medium_url: url, original_url: url };
}
