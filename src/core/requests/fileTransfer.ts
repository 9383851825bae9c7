import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from "expo-crypto";
import { device } from "@/platform/device";
import { files } from "@/platform/files";
import { requestWriteStoragePermission } from "../permissions";

/** The body that carries a picture to the store. */
export const createImageBlob = (uri: string, name: string | undefined, type: string) =>
  files.toForm("image[image]", { uri, name: name || `${randomUUID()}.jpeg`, type });

/** The body that carries a file to the support tickets. */
export const createTicketsFileBlob = (uri: string, name: string, type: string) =>
  files.toForm("file", { uri, name, type });

/** The plain path of a picked file. */
export const getFilePathToRNFB = ({ path }: { path: string }) => path.replace(/^file:\/\//, "");

export const getFilePathForDownload = files.pathFor;

/** Fetches a file and gives its address; on Android, the one of a copy that its owner finds among the downloads, if allowed. */
export async function downloadFile(name: string, type: string, url: string): Promise<string> {
  const path = getFilePathForDownload(name);
  await files.download(url, path, { headers: { "Content-Type": type } });
  if (device.os === "ios" || !(await requestWriteStoragePermission())) return path;
  return files.copyToDownloads(path, name, type);
}

/** Fetches a file to be shown in the app. What has been fetched before is there without a connection. */
export async function fetchToCache(url: string, name: string): Promise<string> {
  const path = files.cachePathFor(await digestStringAsync(CryptoDigestAlgorithm.SHA256, url), name);
  if (!(await files.exists(path))) await files.download(url, path);
  return path;
}

/** Shows a file in the phone's own viewer. */
export const openFile = files.open;
