/**
 * Describes chats with their messages and attachments, and derives from a chat its latest time and
 * whether it is unread. Both the sorting and the previews take `messages[0]` as the latest
 * message, so new messages must go to the front.
 */
export interface Attachment {
  id: number;
  path: string;
  filename: string;
  content_type: string;
  byte_size: number;
}

export interface Message {
  id: number;
  chat_id: number;
  /** "client", "user", "application", "automatic" or "order_action". */
  owner_type: string;
  owner_id: number | null;
  channel_handle: string;
  message_body: string;
  status: "sent" | "complete" | "error" | "to_resend";
  error_description?: string | null;
  attachments: Attachment[];
  reply_message?: Pick<Message, "id" | "message_body" | "attachments"> | null;
  link_attachment?: string | null;
  created_at: string;
}

export interface Chat {
  id: number;
  handle: string;
  client_ids: number[];
  avatar: string | null;
  readed: boolean;
  active: boolean;
  /** Newest first. */
  messages: Message[];
  user_info: Record<string, string | null>;
  archived: boolean;
  created_at: string;
}

/** The time of the latest message, by which chats are sorted. */
export const latestOf = ({ messages, created_at }: Chat) => messages[0]?.created_at ?? created_at;

/**
 * An archived chat doesn't count as unread, whatever `readed` says.
 */
export const isUnread = ({ readed, archived }: Chat) => !readed && !archived;
