import type { LocalAttachment } from "@/data/messages/drafts";
import { uploadTicketAttachment } from "@/data/messages/tickets";

export const uploadToTicket = ({ path, filename, content_type }: LocalAttachment) =>
  uploadTicketAttachment({ path, fileName: filename, type: content_type });
