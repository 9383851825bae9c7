import { Platform } from "react-native";
import BlobUtil from "react-native-blob-util";
import { DownloadError } from "./DownloadError";
import { fileName } from "./fileName";
import { presence } from "./presence";

interface UploadedFile {
  uri: string;
  name: string;
  type: string;
}

interface DownloadOptions {
  headers?: Record<string, string>;
  onProgress?: (receivedBytes: number) => void;
}

/** The phone's files, by URI ("file://…") or path. */
export const files = {
  /** The path for a download, in iOS's documents or Android's cache. `folder` separates files of the same name. */
  pathFor: (name: string, folder?: string): string =>
    [
      Platform.OS === "ios" ? BlobUtil.fs.dirs.DocumentDir : BlobUtil.fs.dirs.CacheDir,
      ...(folder ? [fileName(folder)] : []),
      fileName(name),
    ].join("/"),

  /** The path for a file that can be downloaded again. `folder` separates files of the same name. */
  cachePathFor: (folder: string, name: string): string =>
    `${BlobUtil.fs.dirs.CacheDir}/${fileName(folder)}/${fileName(name)}`,

  exists: (path: string): Promise<boolean> => BlobUtil.fs.exists(toPath(path)),

  async remove(path: string): Promise<void> {
    if (await BlobUtil.fs.exists(toPath(path))) await BlobUtil.fs.unlink(toPath(path));
  },

  /** Downloads to `path`. A failure leaves an earlier file there as it is; an error status rejects with `DownloadError`. */
  async download(url: string, path: string, { headers, onProgress }: DownloadOptions = {}): Promise<void> {
    const part = `${path}.part`;
    try {
      const request = BlobUtil.config({ path: part }).fetch("GET", url, headers);
      if (onProgress) request.progress({ interval: 500 }, (received) => onProgress(Number(received)));
      const { status } = (await request).info();
      if (status < 200 || status > 299) throw new DownloadError(status);
      await files.remove(path);
      await BlobUtil.fs.mv(part, path);
    } catch (error) {
      await files.remove(part);
      throw error;
    }
  },

  /** Copies a file to the folder "Tarvelo" of Android's downloads, where the user finds it. Gives the copy's URI or path. */
  async copyToDownloads(path: string, name: string, type: string): Promise<string> {
    const { fs, MediaCollection } = BlobUtil;
    if (Number(Platform.Version) >= 29) {
      const copy = { name: fileName(name), parentFolder: "Tarvelo", mimeType: type };
      return MediaCollection.copyToMediaStore(copy, "Download", path);
    }
    // Up to Android 9 `copyToMediaStore` writes empty files if the name has spaces or Cyrillic letters.
    const folder = `${fs.dirs.LegacyDownloadDir}/Tarvelo`;
    if (!(await fs.exists(folder))) await fs.mkdir(folder);
    await fs.cp(path, `${folder}/${fileName(name)}`);
    return `${folder}/${fileName(name)}`;
  },

  /** Opens a file in the phone's viewer, once the app is in front and unlocked. */
  async open(path: string, type: string): Promise<void> {
    await presence.wait();
    if (Platform.OS === "ios") return BlobUtil.ios.openDocument(toPath(path));
    const show = (shownType: string) => BlobUtil.android.actionViewIntent(toPath(path), shownType);
    // Some files come with a type that no app handles, such as "application/octet-stream": offer all apps then.
    await show(type).catch(() => show("*/*"));
  },

  async info(uri: string): Promise<{ name: string; size: number }> {
    const { filename, size } = await BlobUtil.fs.stat(toPath(uri));
    return { name: filename, size: Number(size) };
  },

  /** The MD5 digest in hexadecimal digits. */
  md5: (uri: string): Promise<string> => BlobUtil.fs.hash(toPath(uri), "md5"),

  /** Uploads a file as the body of a PUT request. Any status but 200 rejects. */
  async put(uri: string, url: string, headers: Record<string, string>): Promise<void> {
    const { status } = (await BlobUtil.fetch("PUT", url, headers, BlobUtil.wrap(toPath(uri)))).info();
    if (status !== 200) throw new Error(`The upload was answered with status ${status}`);
  },

  /** A multipart body with the file as its only part. */
  async toForm(field: string, file: UploadedFile): Promise<FormData> {
    const form = new FormData();
    // React Native's FormData takes an object with the file's URI.
    form.append(field, file as unknown as Blob);
    return form;
  },
};

const toPath = (uri: string) => (uri.startsWith("file://") ? decodeURIComponent(uri.slice("file://".length)) : uri);
