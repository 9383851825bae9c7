import { Hono } from "hono";

/** What was uploaded, by path: files are no part of the state, which must stay readable. */
const uploads = new Map<string, Blob>();

/** Keeps a file and gives the address where anybody can fetch it from now on. */
export function keepUpload(host: string, name: string, content: Blob): string {
  const path = `/uploads/${uploads.size + 1}/${encodeURIComponent(name)}`;
  uploads.set(path, content);
  return `http://${host}${path}`;
}

export function forgetUploads() {
  uploads.clear();
}

export const uploadRoutes = new Hono();

uploadRoutes.get("/uploads/*", async ({ req, body, notFound }) => {
  const content = uploads.get(new URL(req.url).pathname);
  return content ? body(await content.arrayBuffer(), 200, { "Content-Type": content.type }) : notFound();
});
