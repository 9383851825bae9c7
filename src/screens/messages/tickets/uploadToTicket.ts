import type { LocalAttachment } from "@/data/messages/drafts";
import { uploadTicketAttachment } from "@/data/messages/tickets";
import { withToken } from "@/data/messages/withToken";

export const uploadToTicket = ({ path, filename, content_type }: LocalAttachment) =>
  withToken("ticketsToken", uploadTicketAttachment({ path, fileName: filename, type: content_type }));
