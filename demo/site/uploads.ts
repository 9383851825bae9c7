import { type Context, Hono } from "hono";

/** The uploaded files by path. They are not in `state`, which must stay readable. */
const uploads = new Map<string, Blob>();

/** Stores a file and returns its public URL. */
export function keepUpload(host: string, name: string, content: Blob): string {
  const path = `/uploads/${uploads.size + 1}/${encodeURIComponent(name)}`;
  uploads.set(path, content);
  return `http://${host}${path}`;
}

export function forgetUploads() {
  uploads.clear();
}

export const uploadRoutes = new Hono();

uploadRoutes.get("/uploads/*", (context) => answerFile(context, uploads.get(new URL(context.req.url).pathname)));

/** Answers with a file, or with the part of it that a player requests. */
export async function answerFile({ req, body, notFound }: Context, file: Blob | undefined) {
  if (!file) return notFound();
  const headers = { "Content-Type": file.type, "Accept-Ranges": "bytes" };
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(req.header("Range") ?? "") ?? [];
  if (from === undefined) return body(await file.arrayBuffer(), 200, headers);
  const last = Math.min(Number(to || file.size - 1), file.size - 1);
  const part = await file.slice(Number(from), last + 1).arrayBuffer();
  return body(part, 206, { ...headers, "Content-Range": `bytes ${from}-${last}/${file.size}` });
}
