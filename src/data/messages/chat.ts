export interface MessageAttachment {
  id: number;
  path: string;
  filename: string;
  content_type: string;
  byte_size: number;
}

export interface Message {
  id: number;
  chat_id: number;
  /** "client", something automatic, "application" (sent from the channel's own app), or else a user of the store. */
  owner_type: string;
  owner_id?: number | null;
  channel_handle?: string;
  message_body?: string | null;
  /** "complete", "error" and "to_resend"; anything else is under way. */
  status?: string;
  error_description?: string | null;
  attachments?: MessageAttachment[];
  reply_message?: Pick<Message, "id" | "message_body" | "attachments"> | null;
  /** An HTML link. */
  link_attachment?: string | null;
  created_at: string;
}

/** What a customer writes through one messaging channel. */
export interface Chat {
  id: number;
  /** The channel. */
  handle: string;
  client_ids?: number[] | null;
  avatar?: string | null;
  readed: boolean;
  /** Messages can be sent into it. */
  active: boolean;
  /** The latest first; the list has only that one. */
  messages: Message[];
  /** Who the customer is in the channel; each channel fills other fields. */
  user_info?: {
    full_name?: string | null;
    username?: string | null;
    first_name?: string | null;
    last_name?: string | null;
    phone?: string | null;
  } | null;
  last_order_id?: number | null;
  last_order_number?: number | null;
  created_at: string;
}

/** A client of the store, as the chats show them. */
export interface ChatClient {
  id: number;
  name: string;
  client_tag: { color: string; text: string } | null;
}

/** Deactivated by itself, a channel has failed; archived, the store gave it up. */
export interface MessengerChannel {
  handle: string;
  activated: boolean;
  activated_before: boolean;
  archived: boolean;
}

/** A file to be uploaded; `checksum` is its MD5 digest in Base64. */
export interface BlobDescription {
  filename: string;
  content_type: string;
  byte_size: number;
  checksum: string;
}

/** Where the file goes, and the id by which a message names it. */
export interface DirectUpload {
  signed_id?: string;
  id?: number;
  direct_upload: { url: string; headers: Record<string, string> };
}
