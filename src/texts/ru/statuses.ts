/*
 * Russian names for the states of orders and of tasks, in two separate tables. The keys must be
 * the same as in English, whatever their spelling, so rename them in both languages.
 */
import type * as en from "../en/statuses";
import type { Texts } from "../texts";

export const statuses: Texts<typeof en.statuses> = {
  new: "Новый",
  accepted: "Принят",
  approved: "Согласован",
  dispatched: "Отгружен",
  delivered: "Доставлен",
  declined: "Отменён",
  returned: "Возвращён",
  returning: "Возвращается",
  allOrders: "Все заказы",
  myOrders: "Мои заказы",
  opened: "Открытые",
  closed: "Закрытые",
  deleted: "Удалённые",
  notDeleted: "Неудалённые",
  paid: "Оплачен",
  pendingPay: "Не оплачен",
  complited: "Выполнено",
};

/**
 * Separate from the order states, though "Выполнено" occurs in both.
 */
export const tasksStatuses: Texts<typeof en.tasksStatuses> = {
  completed: "Выполнено",
  expired: "Просрочено",
  unexpired: "Несрочная",
  todo: "Пора делать",
};
