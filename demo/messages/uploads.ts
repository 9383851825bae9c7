/*
 * Takes an attachment in two steps that share one file record. The POST needs a user token,
 * registers the file with a null path and returns the address and headers for the second step. The
 * PUT compares the bytes with that record and the checksum, and only then keeps them and sets the
 * path.
 */
import { createHash } from "node:crypto";
import { readToken } from "../accounts/tokens";
import { fieldErrors, notFound } from "../base/failures";
import { hostOf } from "../base/hosts";
import { state } from "../base/state";
import { addFile } from "../base/storedFiles";
import { keepUpload } from "../site/uploads";
import { messageRoutes } from "./session";

/** Uploads of attachments: a file is registered first, then sent to the address in the answer. */
export const directUploads = messageRoutes();

directUploads.post("/rails/active_storage/direct_uploads", async ({ req, json }) => {
  readToken("user", req.header("Authorization"));
  const { filename, content_type, byte_size, checksum } = (await req.json()).blob;
  // A `byte_size` of 0 counts as missing, so an empty file cannot be registered.
  if (!filename || !byte_size || !checksum) throw fieldErrors({ blob: ["is not complete"] });
  const file = addFile({ filename, content_type, byte_size, path: null });
  const headers = { "Content-Type": content_type, "Content-MD5": checksum };
  return json({ ...file, direct_upload: { url: `http://${hostOf("messages")}/storage/${file.id}`, headers } });
});

/** Refuses an incomplete file. */
directUploads.put("/storage/:id", async ({ req, body }) => {
  const file = state.files[req.param("id")];
  if (!file) throw notFound();
  const content = new Uint8Array(await req.arrayBuffer());
  const isWhole = createHash("md5").update(content).digest("base64") === req.header("Content-MD5");
  // A token is refused here too, although the first step requires one.
  if (!isWhole || content.length !== file.byte_size || req.header("Authorization")) return body(null, 400);
  file.path = keepUpload(hostOf("messages"), file.filename, new Blob([content], { type: file.content_type }));
  return body(null, 200);
});
