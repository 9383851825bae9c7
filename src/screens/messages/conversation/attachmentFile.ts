import { TICKETS_DOMAIN } from "@/core/requests/addresses";
import { createMimeTypeFromAttachmentName } from "@/data/messages/attachments";
import type { MessageAttachment } from "@/data/messages/chat";
import type { TicketAttachment } from "@/data/messages/ticket";

/** An attachment on the phone or on a server, in the form that the attachment views take. */
export interface AttachmentFile {
  id: string | number;
  path: string;
  filename: string;
  content_type: string;
  byte_size: number;
}

/** The size is `byte_size` or `size`, depending on the service. */
export type AnyAttachment =
  TicketAttachment | (Omit<MessageAttachment, "byte_size"> & { byte_size?: number; size?: number });

export function toAttachmentFile(attachment: AnyAttachment, ticketsToken?: string | null): AttachmentFile {
  if ("path" in attachment) {
    const { id, path, filename, content_type, byte_size, size = 0 } = attachment;
    // Without parameters: "audio/ogg; codecs=opus" becomes "audio/ogg".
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
