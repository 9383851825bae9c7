import { readdirSync, readFileSync } from "node:fs";
import { extname, join } from "node:path";
import { hostOf } from "../base/hosts";
import { answerFile } from "../site/uploads";
import { messageRoutes } from "./session";

const types: Record<string, string> = {
  ".jpg": "image/jpeg",
  ".mp4": "video/mp4",
  // Some messengers name the codec too.
  ".ogg": "audio/ogg; codecs=opus",
  ".pdf": "application/pdf",
  ".txt": "text/plain; charset=utf-8",
};

/** What customers, the store and the support team have sent each other; `scripts/samples.ts` makes most of it. */
const folder = join(__dirname, "files");
const files = new Map(
  readdirSync(folder).map((name) => [
    name,
    new Blob([new Uint8Array(readFileSync(join(folder, name)))], { type: types[extname(name)] }),
  ]),
);

/** The file as a message names it. */
export function sampleFile(filename: string) {
  const file = files.get(filename);
  if (!file) throw new Error(`There is no sample "${filename}"`);
  const path = `http://${hostOf("messages")}/samples/${filename}`;
  return { filename, content_type: file.type, byte_size: file.size, path };
}

export const sampleRoutes = messageRoutes();

sampleRoutes.get("/samples/:name", (context) => answerFile(context, files.get(context.req.param("name"))));
