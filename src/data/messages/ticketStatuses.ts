import { colors } from "@/theme/palettes";

export const TicketStatuses = { Waiting: "waiting", Open: "open", Closed: "closed", Archived: "archived" } as const;
export type TicketStatuses = (typeof TicketStatuses)[keyof typeof TicketStatuses];

export const ticketStatusesColors: Record<TicketStatuses, string> = {
  [TicketStatuses.Waiting]: colors.orange,
  [TicketStatuses.Open]: colors.primary,
  [TicketStatuses.Closed]: colors.green,
  [TicketStatuses.Archived]: colors.gray_3,
};
