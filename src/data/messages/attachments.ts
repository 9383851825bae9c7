import type { CompoundAction } from "@/core/state";
import { files } from "@/platform/files";
import { toOgg } from "@/platform/VoiceToOgg";
import type { DirectUpload } from "./chat";
import { getUploadAttachmentUrl, uploadAttachment } from "./chats";
import type { LocalAttachment } from "./drafts";

const imageExtensions = ["jpeg", "jpg", "png", "bmp", "gif", "webp", "psd"];
const videoExtensions = ["mp4"];
const audioExtensions = ["mpeg", "mpeg3", "x-mpeg-3", "x-mpeg", "mp3", "m4a", "x-m4a", "aac", "ogg"];

export function createMimeTypeFromAttachmentName(name: string): string {
  const extension = name.split(".").at(-1) ?? "";
  if (imageExtensions.includes(extension)) return `image/${extension}`;
  if (videoExtensions.includes(extension)) return `video/${extension}`;
  if (audioExtensions.includes(extension)) return `audio/${extension}`;
  return `file/${extension}`;
}

interface Described {
  content_type?: string | null;
  name?: string;
  filename?: string;
}

/** Which view shows an attachment. Videos and sounds that the app can't play are shown as files. */
export function getAttachmentType({ content_type, name, filename }: Described): "image" | "video" | "audio" | "file" {
  const type = content_type || createMimeTypeFromAttachmentName(name || filename || "");
  const [, subtype = ""] = type.split("/");
  if (type.startsWith("image")) return "image";
  if (type.startsWith("video") && videoExtensions.includes(subtype)) return "video";
  if (type.startsWith("audio") && audioExtensions.includes(subtype)) return "audio";
  return "file";
}

/** The file's MD5 digest in Base64, as in the header Content-MD5. */
export async function getCheckSum({ path }: Pick<LocalAttachment, "path">): Promise<string> {
  const bytes = (await files.md5(path)).match(/../g) ?? [];
  return btoa(String.fromCharCode(...bytes.map((byte) => Number.parseInt(byte, 16))));
}

const OGG = "audio/ogg";

/** Converts a voice message to Ogg Opus, which all messengers play. If that fails, it returns the recording. */
export async function convertVoice(recording: LocalAttachment): Promise<LocalAttachment> {
  if (!recording.isVoice || recording.content_type === OGG) return recording;
  const filename = recording.filename.replace(/\w+$/, "ogg");
  try {
    const path = await toOgg(recording.path, filename);
    const { size } = await files.info(path);
    return { ...recording, path, filename, content_type: OGG, byte_size: size };
  } catch {
    return recording;
  }
}

/** Uploads a file to the messaging service. The answer contains its id for `blob_ids`. */
export const loadAttachment =
  (attachment: LocalAttachment): CompoundAction<Promise<DirectUpload>> =>
  async (dispatch) => {
    const { path, filename, content_type, byte_size } = attachment;
    const checksum = await getCheckSum(attachment);
    const answer = await dispatch(getUploadAttachmentUrl({ filename, content_type, byte_size, checksum }));
    const { url, headers } = answer.direct_upload;
    await dispatch(uploadAttachment(url, headers, path));
    return answer;
  };
