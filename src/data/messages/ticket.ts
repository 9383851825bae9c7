import type { TicketStatuses } from "./ticketStatuses";

/** A request to the platform's support team. */
export interface Ticket {
  id: number;
  status: TicketStatuses;
  subject: string;
  user_attended_at: string | null;
  /** Missing until the user has rated the closed ticket. */
  opinion?: TicketOpinion | null;
  opinion_text?: string | null;
}

export type TicketOpinion = "good" | "neutral" | "bad";

export interface TicketAttachment {
  id: number;
  /** A path on the ticket service. */
  url: string;
  name: string;
  size: number;
}

export interface TicketMessage {
  id: number;
  message: string;
  /** Present if a user of the store wrote the message. */
  user?: unknown;
  manager?: { full_name: string } | null;
  attachments?: TicketAttachment[];
  created_at: string;
}

export interface TicketCategory {
  id: number;
  /** Missing in top-level categories. */
  parent_id?: number | null;
  /** The tag that a top-level category belongs to. */
  public_tag_id?: number | null;
  title?: string;
  name?: string;
}

export interface TicketTag {
  id: number;
  title?: string;
  name?: string;
}

export interface NewTicket {
  message: string;
  subject: string;
  /** A single id, despite the name. */
  tag_ids: TicketTag["id"];
  category_ids?: TicketCategory["id"][];
  file_ids?: (string | number)[];
  /** "ios" or "android". */
  referer: string;
}
