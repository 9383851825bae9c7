import { type ChipColors, chipColors } from "../clients/chipColors";

export const WbStatuses = {
  NEW: "new",
  CONFIRM: "confirm",
  CANCEL: "cancel",
  COMPLETE: "complete",
  DELIVER: "deliver",
  RECEIVE: "receive",
  REJECT: "reject",
} as const;

export const OzonStatuses = {
  AWAITING_PACKAGING: "awaiting_packaging",
  AWAITING_DELIVER: "awaiting_deliver",
  DELIVERING: "delivering",
  DELIVERED: "delivered",
  CANCELLED_BY_CLIENT: "cancelled_by_client",
  CANCELLED: "cancelled",
} as const;

/** The colours by the permalink of the marketplace's status. */
export const ordersStatusParams: { default: ChipColors; [permalink: string]: ChipColors | undefined } = {
  [WbStatuses.NEW]: chipColors.neutral,
  [WbStatuses.CONFIRM]: chipColors.neutral,
  [WbStatuses.COMPLETE]: chipColors.orange,
  [WbStatuses.DELIVER]: chipColors.blue,
  [WbStatuses.RECEIVE]: chipColors.green,
  [WbStatuses.REJECT]: chipColors.red,
  [WbStatuses.CANCEL]: chipColors.red,
  [OzonStatuses.AWAITING_PACKAGING]: chipColors.neutral,
  [OzonStatuses.AWAITING_DELIVER]: chipColors.orange,
  [OzonStatuses.DELIVERING]: chipColors.blue,
  [OzonStatuses.DELIVERED]: chipColors.green,
  [OzonStatuses.CANCELLED]: chipColors.red,
  [OzonStatuses.CANCELLED_BY_CLIENT]: chipColors.red,
  default: chipColors.neutral,
};
