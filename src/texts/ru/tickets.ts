/*
 * Russian texts for support tickets: their states, the form for a new one and its prompts.
 */
import type { tickets as en } from "../en/tickets";
import type { Texts } from "../texts";

/**
 * The keys of the four states have the state in lower case right after `ticket`, as in
 * `ticketopen`, unlike `ticketTitle`.
 */
export const tickets: Texts<typeof en> = {
  goToTicket: "Техподдержка",
  ticketTitle: "Обращение",
  functionalityBroken: "Сломался функционал?",
  ticketsNotFound: "Создайте обращение в техподдержку, если не нашли ответа в Документации",

  ticketwaiting: "Ждёт вашего ответа",
  ticketopen: "В обработке",
  ticketclosed: "Закрыт",
  ticketarchived: "В архиве",

  createTicketTitle: "Создание обращения",
  selectTicketTag: "Выберите тег",
  selectCategory: "Выберите категорию",
  selectSubcategory: "Выберите подкатегорию",
  ticketRatePlaceholder: "Напишите комментарий",
  headlinePlaceholder: "Напишите заголовок обращения",
};
