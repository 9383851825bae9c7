import type { StaffUser } from "@/core/dictionaries";
import type { Message } from "@/data/messages/chat";
import type { DialogMessageProps } from "../conversation/DialogMessage";

interface Known {
  buyer?: string | null;
  currentUserId?: number | null;
  staff: readonly StaffUser[];
}

/** The look of a message about a review, which depends on its author. */
export function feedbackMessageLook(
  { owner_type, owner_id }: Message,
  { buyer, currentUserId, staff }: Known,
): Omit<DialogMessageProps, "message"> {
  if (owner_type === "client") return { title: buyer ?? "" };
  if (owner_type !== "application" && owner_type !== "manager") return { withAvatar: false };
  const ofStore = { side: "right", withAvatar: false, withStatus: true } as const;
  if (owner_id === currentUserId) return { ...ofStore, isOwn: true, background: "#e5eff9" };
  const author = staff.find(({ id }) => id === owner_id);
  return { ...ofStore, background: "#d1ffbc", title: author?.name || author?.email };
}
