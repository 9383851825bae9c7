import { getAttachmentType } from "@/data/messages/attachments";
import { AudioAttachment } from "./AudioAttachment";
import type { AttachmentFile } from "./attachmentFile";
import { FileAttachment } from "./FileAttachment";
import { ImageAttachment } from "./ImageAttachment";
import { VideoAttachment } from "./VideoAttachment";

interface AttachmentProps {
  file: AttachmentFile;
  /** A small picture, for what is about to be sent. */
  minMode?: boolean;
}

/** A file of a message, shown as what it is. */
export function Attachment({ file, minMode = false }: AttachmentProps) {
  const type = getAttachmentType(file);
  if (type === "image") return <ImageAttachment file={file} minMode={minMode} />;
  if (type === "video") return <VideoAttachment file={file} minMode={minMode} />;
  if (type === "audio") return <AudioAttachment file={file} minMode={minMode} />;
  return <FileAttachment file={file} minMode={minMode} disabled={minMode} />;
}
