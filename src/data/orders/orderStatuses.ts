import type { CustomStatus } from "@/core/dictionaries";
import { strings } from "@/texts/strings";
import type { Order } from "./order";

/** Names by permalink, for stores without statuses of their own. */
export const statuses: Partial<Record<string, string>> = {
  new: strings.statuses.new,
  accepted: strings.statuses.accepted,
  approved: strings.statuses.approved,
  dispatched: strings.statuses.dispatched,
  delivered: strings.statuses.delivered,
  declined: strings.statuses.declined,
  returned: strings.statuses.returned,
  returning: strings.statuses.returning,
};

export const statusesColors: Partial<Record<string, string>> = {
  new: "#ff5252",
  accepted: "#71b1e4",
  approved: "#3095dd",
  dispatched: "#53aa57",
  delivered: "#10a072",
  declined: "#adadad",
  returned: "#c7aba0",
  returning: "#686A69",
};

export const financialStatuses: Record<Order["financial_status"], string> = {
  paid: strings.statuses.paid,
  pending: strings.statuses.pendingPay,
};

export const financialColors: Record<Order["financial_status"], string> = {
  paid: "#10a072",
  pending: "#ff5253",
};

/** Whether the order was cancelled or is being returned. Marketplaces don't take over such a status. */
export const isDeclinedStatus = (status?: Pick<CustomStatus, "system_status">) =>
  ["declined", "returned", "returning"].includes(status?.system_status ?? "");
