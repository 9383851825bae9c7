import { getAttachmentType } from "@/data/messages/attachments";
import { AudioAttachment } from "./AudioAttachment";
import type { AttachmentFile } from "./attachmentFile";
import { FileAttachment } from "./FileAttachment";
import { ImageAttachment } from "./ImageAttachment";
import { VideoAttachment } from "./VideoAttachment";

interface AttachmentProps {
  file: AttachmentFile;
  /** A small preview for the input bar. */
  minMode?: boolean;
}

/** Shows an attachment as a picture, video, sound or file. */
export function Attachment({ file, minMode = false }: AttachmentProps) {
  const type = getAttachmentType(file);
  if (type === "image") return <ImageAttachment file={file} minMode={minMode} />;
  if (type === "video") return <VideoAttachment file={file} minMode={minMode} />;
  if (type === "audio") return <AudioAttachment file={file} minMode={minMode} />;
  return <FileAttachment file={file} minMode={minMode} disabled={minMode} />;
}
