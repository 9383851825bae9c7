import type { Order } from "./order";

/** Whether an order came from a marketplace that keeps it: there it is changed in other ways than the store's own orders. */
export const isMarketplaceChannel = (channel: Order["external_service"]) =>
  channel === "wildberries" || channel === "ozon";
