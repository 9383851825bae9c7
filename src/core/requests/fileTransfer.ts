import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from "expo-crypto";
import { device } from "@/platform/device";
import { files } from "@/platform/files";
import { requestWriteStoragePermission } from "../permissions";

/** The body of a request that uploads a picture to the store. */
export const createImageBlob = (uri: string, name: string | undefined, type: string) =>
  files.toForm("image[image]", { uri, name: name || `${randomUUID()}.jpeg`, type });

/** The body of a request that uploads a file to a support ticket. */
export const createTicketsFileBlob = (uri: string, name: string, type: string) =>
  files.toForm("file", { uri, name, type });

/** The plain path of a picked file. */
export const getFilePathToRNFB = ({ path }: { path: string }) => path.replace(/^file:\/\//, "");

export const getFilePathForDownload = files.pathFor;

/**
 * Downloads a file and returns its path. On Android it is copied to the phone's downloads, if allowed: then it returns
 * the copy's URI.
 */
export async function downloadFile(name: string, type: string, url: string): Promise<string> {
  const path = getFilePathForDownload(name);
  await files.download(url, path, { headers: { "Content-Type": type } });
  if (device.os === "ios" || !(await requestWriteStoragePermission())) return path;
  return files.copyToDownloads(path, name, type);
}

/** Downloads a file to show it in the app. Once downloaded it can be shown offline. */
export async function fetchToCache(url: string, name: string): Promise<string> {
  const path = files.cachePathFor(await digestStringAsync(CryptoDigestAlgorithm.SHA256, url), name);
  if (!(await files.exists(path))) await files.download(url, path);
  return path;
}

/** Opens a file in the phone's viewer. */
export const openFile = files.open;
