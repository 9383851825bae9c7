export { NotificationTypes } from "./account/notificationTypes";
export { TicketStatuses } from "./messages/ticketStatuses";
export { SupplyStatuses } from "./supplies/supplyStatuses";
export { SupplyType } from "./supplies/supplyTypes";
