export { NotificationTypes } from "./notificationTypes";
export { SupplyStatuses } from "./supplyStatuses";
export { SupplyType } from "./supplyTypes";
export { TicketStatuses } from "./ticketStatuses";
