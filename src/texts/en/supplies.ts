/** Batches of marketplace orders that the store hands over together. */
export const supplies = {
  item: "Supply",
  title: "Supplies",
  supply: "Supply",
  details: "Details",
  noSupplies: "No supplies",
  noOrders: "No orders",
  cancel: "Cancel",
  emptyDescription:
    "If there are orders from Wildberries you can create a supply manually, for other marketplaces supplies are created automatically",
  createSupply: "Create supply",
  downloadQr: "Download barcodes",
  downloadMarkings: "Download markings",
  downloadMarking: "Download marking",
  downloadSheet: "Download selection sheet",
  downloadOrderQr: "Download order barcode",
  downloadProductQr: "Download product barcode",
  cancelOrder: "Cancel the order",
  cancelOrderWarning:
    "The order can not be added to another supply or returned to the current one. Canceling an order will affect your seller rating on the marketplace.",
  departure: "departure",
  outOfStock: "Out of stock",
  notInTarvelo: "The product is not in Tarvelo",
  noAdditionalInfo: "There is no additional information because the item is not synced with Tarvelo",
  delivered: "The supply was successfully accepted at the acceptance point. Orders are delivering to customers.",
  timeIsUp:
    "The orders were never delivered to the receiving point. If this is not the case, then contact the marketplace support to find out about their status.",
  // Without a date the whole "before …" phrase drops out, and an empty string counts as no date.
  // The space after the date sits inside the condition, so neither form gets a double space:
  // "Deliver orders before 5 May to the acceptance point" or "Deliver orders to the acceptance
  // point".
  takeIt: (date?: string | null) =>
    `Deliver orders ${date ? `before ${date} ` : ""}to the acceptance point selected in the marketplace. Violation of the deadline may result in high commissions and fines.`,
  areOrdersReady: "Are orders ready?",
  isSupplyReady: "Is supply ready?",
  orderInSupply: "Order in supply",
  // The date adds a full sentence in front, with its own closing space: "Need to be delivered on 5
  // May. Change order statuses and apply markings." With null, undefined or an empty string, the
  // text starts at "Change".
  needsDelivery: (date?: string | null) =>
    `${date ? `Need to be delivered on ${date}. ` : ""}Change order statuses and apply markings.`,
  marketplaceStatus: "Marketplace status",
  // Returns HTML rather than plain text, so it has to be shown by something that renders tags and
  // handles the link. The address is relative, without a leading slash: for channel 12 it is
  // "sales_channels/12/integration?tab=4". Whatever resolves it must know this path and the `tab`
  // parameter.
  goToStatuses: (salesChannelId: number | string) =>
    `<div><p>In order to change statuses in the marketplace, they must be mapped to Tarvelo statuses.</p><a href="sales_channels/${salesChannelId}/integration?tab=4">Compare</a></div>`,
  notChange: "Will not change in the marketplace",
  statuses: {
    all: "All supplies",
    new: "Filling",
    completed: "Ready for shipment",
    shipped: "Shipped",
    delivered: "Delivered",
    timeIsUp: "Time is up",
    takeIt: "It is time to take it",
    cancel: "There is a cancel",
  },
  wb: {
    changeStatuses: "Change the status of orders. This means that you have collected them and applied barcodes.",
    goTo: "Go to Wildberries",
    download: "Download supply barcode",
    ordersReady:
      "Changing statuses means that all orders and products are ready for shipment and have barcodes. The action cannot be undone.",
    addToSupply: "Add to supply",
    processOrders: "You can now process orders from Wildberries only in supply",
  },
  ozon: {
    changeStatuses: "Change the status of orders. This means that you have collected them and applied markings.",
    goTo: "Go to Ozon",
    download: "Download supply certificate",
    // The date is expected without a time, because the text adds midnight itself: "5 May" gives
    // "on 5 May at 00:00". If there is no date, the sentence still has to say when the act comes,
    // so it falls back to "on the day of delivery" instead of leaving the phrase out.
    waitAct: (date?: string | null) =>
      `The act will be available ${date ? `on ${date} at 00:00` : "on the day of delivery"}. Without it, Ozon will not accept the shipment.`,
    formAct: "Create an act. Ozon will not accept the shipment without it.",
    actError: "Oops! The act could not be generated. Try again.",
    actForming: "Formation of an act usually takes ~30 minutes",
    actFormed:
      "The supply act has been generated. There is no need to print it - just download it and show it to an Ozon employee.",
    ordersReady:
      "Changing statuses means that all orders are ready for shipment and are marked. The action cannot be undone.",
    supplyReady: "Make sure all orders are ready for supply and labeled - there will be no undo",
    addOrderSoon: "We will add order to supply soon...",
    receiveResponse: "We are receiving a response from marketplace",
  },
};

/**
 * Labels for narrowing the list of supplies. `created` and `deliver` are both dates, of creation
 * and of the supply itself, so their texts must stay distinct; `sum` is an amount and `count` a
 * number of orders.
 */
export const suppliesFilters = {
  created: "Date of creation",
  deliver: "Date of supply",
  sum: "Supply amount",
  count: "The number of orders",
};
