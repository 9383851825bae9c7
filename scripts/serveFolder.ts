/*
 * Serves a folder of static files over HTTP, by default `dist` on port 8082. A path that names an
 * existing file is answered with that file, any other with `index.html`, and the extension decides
 * the content type.
 */
import { createReadStream, existsSync, statSync } from "node:fs";
import { createServer } from "node:http";
import { extname, join, normalize } from "node:path";

const [folder = "dist", port = "8082"] = process.argv.slice(2);

const types: Record<string, string> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript",
  ".css": "text/css",
  ".json": "application/json",
  ".png": "image/png",
  ".svg": "image/svg+xml",
  ".ttf": "font/ttf",
  ".wasm": "application/wasm",
};

// Paths without a file get index.html, since the app does its own routing.
createServer((request, response) => {
  // The host is only there to parse a relative URL. Taking `pathname` drops the query, which is
  // not part of a file name.
  const path = normalize(decodeURIComponent(new URL(request.url ?? "/", "http://localhost").pathname));
  const wanted = join(folder, path);
  const file = existsSync(wanted) && statSync(wanted).isFile() ? wanted : join(folder, "index.html");
  response.setHeader("Content-Type", types[extname(file)] ?? "application/octet-stream");
  createReadStream(file).pipe(response);
}).listen(Number(port));
