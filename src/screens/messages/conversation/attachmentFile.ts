import { TICKETS_DOMAIN } from "@/core/requests/addresses";
import { createMimeTypeFromAttachmentName } from "@/data/messages/attachments";
import type { MessageAttachment } from "@/data/messages/chat";
import type { TicketAttachment } from "@/data/messages/ticket";

/** What the attachment views show: a file of the phone or of a service. */
export interface AttachmentFile {
  id: string | number;
  path: string;
  filename: string;
  content_type: string;
  byte_size: number;
}

/** Some services call the size `size`. */
export type AnyAttachment =
  TicketAttachment | (Omit<MessageAttachment, "byte_size"> & { byte_size?: number; size?: number });

export function toAttachmentFile(attachment: AnyAttachment, ticketsToken?: string | null): AttachmentFile {
  if ("path" in attachment) {
    const { id, path, filename, content_type, byte_size, size = 0 } = attachment;
    // "audio/ogg; codecs=opus": only the kind of file counts.
    const [type = ""] = (content_type ?? "").split(";");
    return { id, path, filename: filename ?? "", content_type: type.trim(), byte_size: byte_size ?? size };
  }
  const { id, url, size } = attachment;
  const name = attachment.name ?? "";
  return {
    id,
    path: /^\/(?!\/)/.test(url) ? `${TICKETS_DOMAIN}${url}?d=${encodeURIComponent(ticketsToken ?? "")}` : "",
    filename: name,
    content_type: createMimeTypeFromAttachmentName(name),
    byte_size: size,
  };
}
