import type { RootState } from "@/core/state";

/** There is an unread answer of the support team, in a ticket of the current store or in its chat. */
export const hasUnreadSupport = ({ loginData, tickets, jivo }: RootState): boolean =>
  jivo.messagesUnread || (loginData.currentAccountId ?? 0) in tickets.unreadTickets;

export const hasUnreadMessages = (state: RootState): boolean =>
  state.messages.badge || state.feedbacks.badge || hasUnreadSupport(state);
