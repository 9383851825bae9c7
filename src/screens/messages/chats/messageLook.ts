import type { StaffUser } from "@/core/dictionaries";
import type { Message } from "@/data/messages/chat";
import { strings } from "@/texts/strings";
import type { DialogMessageProps } from "../conversation/DialogMessage";

interface Known {
  handle?: string;
  clientName: string;
  currentUserId?: number | null;
  staff: StaffUser[];
}

const STORE = "#d1ffbc";
const automatic = ["message_request", "order_action", "automatic"];

/** The look of a message, which depends on its author. */
export function messageLook(
  { owner_type, owner_id, channel_handle }: Message,
  { handle = "", clientName, currentUserId, staff }: Known,
): Omit<DialogMessageProps, "message"> {
  if (owner_type === "client") return { title: clientName, background: "#ffffff" };
  if (automatic.includes(owner_type)) {
    const label = channel_handle === "sms" ? strings.autoSms : strings.autoMessage;
    return { label, side: "centre", background: "#ededed", withAvatar: false, withStatus: true };
  }
  if (owner_type === "application") {
    return { title: applications[handle] ?? strings.fromInstagramApp, handle, background: STORE, withStatus: true };
  }
  if (owner_id === currentUserId)
    return { isOwn: true, side: "right", background: "#e5eff9", withAvatar: false, withStatus: true };
  const author = staff.find(({ id }) => id === owner_id);
  // An author that isn't found counts as removed only once the staff is loaded.
  const missing = staff.length > 0 ? strings.removedManager : "";
  return { title: author ? author.name || author.email : missing, background: STORE, withStatus: true };
}

const applications: Partial<Record<string, string>> = {
  vk: strings.fromVk,
  whats_app: strings.fromWhatsApp,
  avito: strings.fromAvitoApp,
};
