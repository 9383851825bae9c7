/*
 * Plays the phone's file system with a map from path to `Blob`, which `download` fills. The
 * methods that need a file's content go through `readFile`, which fetches the URI if the map lacks
 * it, so picked files work without being stored first.
 */
import { md5 } from "@noble/hashes/legacy.js";
import { bytesToHex } from "@noble/hashes/utils.js";
import { DownloadError } from "./DownloadError";
import { fileName } from "./fileName";
import { record } from "./phone.web";
import { presence } from "./presence";

/** Downloads are kept in memory until the page is closed. Opening one saves it as a browser download. */
export const files: typeof import("./files").files = {
  pathFor: (name, folder) => [...(folder ? [fileName(folder)] : []), fileName(name)].join("/"),
  cachePathFor: (folder, name) => `${fileName(folder)}/${fileName(name)}`,
  exists: async (path) => kept.has(path),
  remove: async (path) => void kept.delete(path),
  download: async (url, path, { headers, onProgress } = {}) => {
    const response = await fetch(url, { headers });
    if (!response.ok) throw new DownloadError(response.status);
    const content = await response.blob();
    // Called once with the full size, since `blob()` tells nothing until the whole body is there.
    onProgress?.(content.size);
    // Reached only after a good status and a complete body, so a failed download leaves an earlier
    // file under this path as it was.
    kept.set(path, content);
  },
  // Nothing is copied: the path it was given also serves as the copy's, and `open` can take it.
  copyToDownloads: async (path) => path,
  open: async (path, type) => {
    await presence.wait();
    record("files", "open", path, type);
    const link = document.createElement("a");
    link.href = URL.createObjectURL(new Blob([await readFile(path)], { type }));
    link.download = fileName(path);
    link.click();
    // The browser reads the blob some time after the click.
    setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
  },
  info: async (uri) => ({ name: uri.split("/").at(-1) ?? "", size: (await readFile(uri)).size }),
  md5: async (uri) => bytesToHex(md5(new Uint8Array(await (await readFile(uri)).arrayBuffer()))),
  put: async (uri, url, headers) => {
    const { status } = await fetch(url, { method: "PUT", headers, body: await readFile(uri) });
    if (status !== 200) throw new Error(`The upload was answered with status ${status}`);
  },
  toForm: async (field, { uri, name, type }) => {
    const form = new FormData();
    // Without the name, the browser would send the file as "blob".
    form.append(field, new Blob([await readFile(uri)], { type }), name);
    return form;
  },
};

const kept = new Map<string, Blob>();

/** A downloaded file, or one that the user picked. */
export const readFile = async (uri: string) => kept.get(uri) ?? (await fetch(uri)).blob();
