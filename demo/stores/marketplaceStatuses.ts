/*
 * Ties each stage of an order to the words used for it: the store's own status permalinks, one
 * status name per marketplace and a title in both languages. marketplaceStatus reads this table to
 * build an order's external status from the stage, the service and the store's language.
 */
import type { Store } from "../base/store";
import type { Order } from "./order";

/** The progress of an order, whatever its sales channel calls the status. */
export type Stage = "new" | "accepted" | "packed" | "sent" | "received" | "cancelled" | "returned";

interface Statuses {
  /** The permalinks of the store's own statuses. */
  own: readonly [string, ...string[]];
  wildberries: string;
  /**
   * Not unique: "new" and "accepted" both give "awaiting_packaging", so a stage can't be read back
   * from this value alone.
   */
  ozon: string;
  title: Record<Store["language"], string>;
}

export const statusesOf: Record<Stage, Statuses> = {
  new: {
    own: ["new"],
    wildberries: "new",
    ozon: "awaiting_packaging",
    title: { en: "Awaiting packaging", ru: "Ожидает сборки" },
  },
  accepted: {
    own: ["accepted", "approved", "waiting-for-engraving"],
    wildberries: "confirm",
    ozon: "awaiting_packaging",
    title: { en: "Being packed", ru: "На сборке" },
  },
  packed: {
    own: ["packed"],
    wildberries: "complete",
    ozon: "awaiting_deliver",
    title: { en: "Awaiting shipment", ru: "Ожидает отгрузки" },
  },
  sent: {
    own: ["dispatched"],
    wildberries: "deliver",
    ozon: "delivering",
    title: { en: "On its way", ru: "Доставляется" },
  },
  received: {
    own: ["delivered"],
    wildberries: "receive",
    ozon: "delivered",
    title: { en: "Delivered", ru: "Доставлен" },
  },
  cancelled: {
    own: ["declined"],
    wildberries: "cancel",
    ozon: "cancelled",
    title: { en: "Cancelled", ru: "Отменён" },
  },
  returned: {
    own: ["returned", "returned", "returning"],
    wildberries: "reject",
    ozon: "cancelled_by_client",
    title: { en: "Refused by the buyer", ru: "Покупатель отказался" },
  },
};

/**
 * In an English store, "ozon" and "packed" give the permalink "awaiting_deliver" and the title
 * "Awaiting shipment". The title belongs to the stage, so both services show the same one.
 */
export const marketplaceStatus = (
  { language }: Store,
  service: "ozon" | "wildberries",
  stage: Stage,
): Order["external_status"] => ({ permalink: statusesOf[stage][service], title: statusesOf[stage].title[language] });
