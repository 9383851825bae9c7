import type { Order } from "./order";

/** Whether an order belongs to a marketplace, which allows fewer changes than the store's own orders. */
export const isMarketplaceChannel = (channel: Order["external_service"]) =>
  channel === "wildberries" || channel === "ozon";
