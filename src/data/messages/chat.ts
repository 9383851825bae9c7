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
  /** The author: "client", "application" (the channel's own app), an automatic one, or else a user of the store. */
  owner_type: string;
  owner_id?: number | null;
  channel_handle?: string;
  message_body?: string | null;
  /** "complete", "error", "to_resend"; with any other value it is still being delivered. */
  status?: string;
  error_description?: string | null;
  attachments?: MessageAttachment[];
  reply_message?: Pick<Message, "id" | "message_body" | "attachments"> | null;
  /** The HTML of a link. */
  link_attachment?: string | null;
  created_at: string;
}

/** A conversation with one customer through one messaging channel. */
export interface Chat {
  id: number;
  /** Names the channel, such as "telegram". */
  handle: string;
  client_ids?: number[] | null;
  avatar?: string | null;
  readed: boolean;
  /** Accepts new messages. */
  active: boolean;
  /** Newest first. Lists of chats contain only the newest message. */
  messages: Message[];
  /** The customer's profile in the channel. Which fields are filled depends on the channel. */
  user_info?: {
    full_name?: string | null;
    username?: string | null;
    first_name?: string | null;
    last_name?: string | null;
    phone?: string | number | null;
  } | null;
  last_order_id?: number | null;
  last_order_number?: number | null;
  created_at: string;
}

/** The part of a client's record that chats show. */
export interface ChatClient {
  id: number;
  name: string;
  client_tag: { color: string; text: string } | null;
}

/** A channel that was active and no longer is has failed, or the store has archived it. */
export interface MessengerChannel {
  handle: string;
  activated: boolean;
  activated_before: boolean;
  archived: boolean;
}

/** Describes a file before its upload. `checksum` is its MD5 digest in Base64. */
export interface BlobDescription {
  filename: string;
  content_type: string;
  byte_size: number;
  checksum: string;
}

/** The address for the upload, and the file's id for `blob_ids`. */
export interface DirectUpload {
  signed_id?: string;
  id?: number;
  direct_upload: { url: string; headers: Record<string, string> };
}
