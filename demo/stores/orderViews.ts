import { dictionary } from "../base/collection";
import type { Order } from "./order";

/** Filters for the list of orders that the store's staff have saved. */
export const orderViews = dictionary("orderViews", ({ text }) => [
  { id: 1, name: text("Paid, not sent", "Оплачены, не отправлены") },
  { id: 2, name: text("Deliver today", "Доставить сегодня") },
  { id: 3, name: text("Big orders", "Крупные заказы") },
  { id: 4, name: text("Forgotten", "Забытые") },
]);

export function isInView(viewId: number, order: Order): boolean {
  if (order.archived) return false;
  const isOpen = !isClosed(order);
  switch (viewId) {
    case 1:
      return isOpen && order.financial_status === "paid" && order.custom_status.permalink !== "dispatched";
    case 2:
      return isOpen && order.delivery_date === new Date().toISOString().slice(0, 10);
    case 3:
      return order.order_lines.length >= 5;
    default:
      return false;
  }
}

/** Whether nothing is left to do for the order. */
export const isClosed = ({ custom_status }: Order) => closedStatuses.has(custom_status.permalink);

const closedStatuses = new Set(["delivered", "declined", "returned"]);
