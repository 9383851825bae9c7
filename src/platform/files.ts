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

/** Files of the phone, by address ("file://…") or path. */
export const files = {
  /** Where a download of that name lies: the documents on an iPhone, the cache on Android. A folder keeps it apart from others. */
  pathFor: (name: string, folder?: string): string =>
    [
      Platform.OS === "ios" ? BlobUtil.fs.dirs.DocumentDir : BlobUtil.fs.dirs.CacheDir,
      ...(folder ? [fileName(folder)] : []),
      fileName(name),
    ].join("/"),

  /** Where a file lies that can be fetched again. A folder of its own keeps it apart from others of that name. */
  cachePathFor: (folder: string, name: string): string =>
    `${BlobUtil.fs.dirs.CacheDir}/${fileName(folder)}/${fileName(name)}`,

  exists: (path: string): Promise<boolean> => BlobUtil.fs.exists(toPath(path)),

  async remove(path: string): Promise<void> {
    if (await BlobUtil.fs.exists(toPath(path))) await BlobUtil.fs.unlink(toPath(path));
  },

  /** Fetches an address into `path`. What fails leaves no file there; a refusal is a DownloadError. */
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

  /** Puts a copy where the owner finds it: in the folder "Tarvelo" of Android's downloads. Gives the copy's address. */
  async copyToDownloads(path: string, name: string, type: string): Promise<string> {
    const { fs, MediaCollection } = BlobUtil;
    if (Number(Platform.Version) >= 29) {
      const copy = { name: fileName(name), parentFolder: "Tarvelo", mimeType: type };
      return MediaCollection.copyToMediaStore(copy, "Download", path);
    }
    // Up to Android 9 the package would leave files empty whose names hold spaces or Cyrillic letters.
    const folder = `${fs.dirs.LegacyDownloadDir}/Tarvelo`;
    if (!(await fs.exists(folder))) await fs.mkdir(folder);
    await fs.cp(path, `${folder}/${fileName(name)}`);
    return `${folder}/${fileName(name)}`;
  },

  /** Shows a file in the phone's own viewer. */
  async open(path: string, type: string): Promise<void> {
    await presence.wait();
    if (Platform.OS === "ios") return BlobUtil.ios.openDocument(toPath(path));
    const show = (shownType: string) => BlobUtil.android.actionViewIntent(toPath(path), shownType);
    // Senders name types that no app knows, such as "application/octet-stream": then the owner chooses among all apps.
    await show(type).catch(() => show("*/*"));
  },

  async info(uri: string): Promise<{ name: string; size: number }> {
    const { filename, size } = await BlobUtil.fs.stat(toPath(uri));
    return { name: filename, size: Number(size) };
  },

  /** The MD5 digest in hexadecimal digits. */
  md5: (uri: string): Promise<string> => BlobUtil.fs.hash(toPath(uri), "md5"),

  /** Sends a file as the body of a PUT request; only the status 200 says that it has arrived. */
  async put(uri: string, url: string, headers: Record<string, string>): Promise<void> {
    const { status } = (await BlobUtil.fetch("PUT", url, headers, BlobUtil.wrap(toPath(uri)))).info();
    if (status !== 200) throw new Error(`The upload was answered with status ${status}`);
  },

  /** A multipart body whose one part is the file. */
  async toForm(field: string, file: UploadedFile): Promise<FormData> {
    const form = new FormData();
    // The phone's own form data reads the file by its address.
    form.append(field, file as unknown as Blob);
    return form;
  },
};

const toPath = (uri: string) => (uri.startsWith("file://") ? decodeURIComponent(uri.slice("file://".length)) : uri);
