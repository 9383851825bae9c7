import { readdirSync, readFileSync } from "node:fs";
import { extname, join } from "node:path";
import { hostOf } from "../base/hosts";
import { answerFile } from "../site/uploads";
import { messageRoutes } from "./session";

const types: Record<string, string> = {
  ".jpg": "image/jpeg",
  ".mp4": "video/mp4",
  // With the codec, as some messengers send it.
  ".ogg": "audio/ogg; codecs=opus",
  ".pdf": "application/pdf",
  ".txt": "text/plain; charset=utf-8",
};

/** The attachments of all conversations. Most are created by `scripts/samples.ts`. */
const folder = join(__dirname, "files");
const files = new Map(
  readdirSync(folder).map((name) => [
    name,
    new Blob([new Uint8Array(readFileSync(join(folder, name)))], { type: types[extname(name)] }),
  ]),
);

/** Describes a sample file as an attachment. */
export function sampleFile(filename: string) {
  const file = files.get(filename);
  if (!file) throw new Error(`There is no sample "${filename}"`);
  const path = `http://${hostOf("messages")}/samples/${filename}`;
  return { filename, content_type: file.type, byte_size: file.size, path };
}

export const sampleRoutes = messageRoutes();

sampleRoutes.get("/samples/:name", (context) => answerFile(context, files.get(context.req.param("name"))));
