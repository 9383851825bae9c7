/*
 * Builds a store's 45 support tickets with their messages, and the tag and category dictionaries
 * that go with them. The ticket's id decides nearly everything: status, date, question, supporter
 * and message ids, while only the opinion is random. Each ticket is made without its messages
 * first, and `talkOf` then derives these from its id, status and date. `questionOf` is called for
 * the subject and again for the messages, so both come from the same entry.
 */
import { dictionary, many, records } from "../base/collection";
import { daysAgo } from "../base/random";
import type { Store } from "../base/store";
import { sampleFile } from "./samples";
import { questions, supportTeam } from "./supportTexts";

export interface Ticket {
  id: number;
  status: "waiting" | "open" | "closed" | "archived";
  subject: string;
  user_attended_at: string;
  opinion: "good" | "neutral" | "bad" | null;
  opinion_text: string | null;
  /** Oldest first. */
  messages: TicketMessage[];
}

export interface TicketMessage {
  id: number;
  message: string;
  user: { id: number; name: string } | null;
  manager: { full_name: string } | null;
  attachments: { id: number; url: string; name: string; size: number }[];
  created_at: string;
}

/** Tickets to the platform's support team. The newest have the highest ids. */
export const tickets = records<Ticket>("tickets", ({ store, random }) =>
  many(45, (id) => {
    // Ids above 42 are waiting, 39 to 42 open, 35 to 38 closed and the rest archived.
    const status = id > 42 ? "waiting" : id > 38 ? "open" : id > 34 ? "closed" : "archived";
    const opinion = status === "archived" ? random.pick(["good", "good", "neutral", "bad"] as const) : null;
    // The argument of `daysAgo` shrinks as the id grows: 6 for ticket 45, 12 for ticket 44. A null
    // opinion passes through `&&`, so the text is null whenever the opinion is.
    const ticket = {
      id,
      status,
      subject: questionOf(store, id).subject,
      user_attended_at: daysAgo((46 - id) * 6),
      opinion,
      opinion_text: opinion && (store.language === "en" ? "Thank you for your help" : "Спасибо за помощь"),
    } satisfies Omit<Ticket, "messages">;
    return { ...ticket, messages: talkOf(ticket, store) };
  }),
);

/** The question and, unless the ticket is still open, the answer. */
function talkOf({ id, status, user_attended_at }: Omit<Ticket, "messages">, store: Store): TicketMessage[] {
  const { question, answer, files = [], answerFiles = [] } = questionOf(store, id);
  const attached = (names: string[]) =>
    names.map((name, index) => ({
      id: id * 10 + index,
      name,
      url: `/samples/${name}`,
      size: sampleFile(name).byte_size,
    }));
  // The common base of both messages. Each overrides either `user` or `manager`, so exactly one of
  // them is set in a finished message.
  const message = { user: null, manager: null, attachments: attached(files), created_at: user_attended_at };
  const asked = { ...message, id: id * 1000, message: question, user: { id: 1, name: store.account.owner.name } };
  // Only "open" stops after the question; a "waiting" ticket already has its answer.
  if (status === "open") return [asked];
  // The answer comes 90 minutes after the question, which keeps the messages in order.
  const answered_at = new Date(Date.parse(user_attended_at) + 5_400_000).toISOString();
  const manager = { full_name: supporterOf(store, id) };
  // Ticket 7 has the messages 7000 and 7001.
  const answered = { ...message, id: id * 1000 + 1, message: answer, manager, created_at: answered_at };
  return [asked, { ...answered, attachments: attached(answerFiles) }];
}

export const supporterOf = ({ language }: Store, ticketId: number) => supportTeam[language][ticketId % 3] ?? "";

/**
 * The remainder reuses the questions in turn: with ten of them, ticket 23 would get the one at
 * index 3.
 */
const questionOf = ({ language }: Store, id: number) => {
  const all = questions[language];
  return all[id % all.length] ?? all[0];
};

export const ticketTags = dictionary("ticketTags", ({ text }) => [
  { id: 1, group_id: 1, title: text("A question", "Вопрос") },
  { id: 2, group_id: 1, title: text("Something doesn't work", "Что-то не работает") },
  { id: 3, group_id: 1, title: text("An idea", "Идея") },
  { id: 300, group_id: 2, title: text("About the mobile application", "О мобильном приложении") },
]);

/** Only some categories have subcategories. */
export const ticketCategories = dictionary("ticketCategories", ({ text }) => {
  // A top category has a tag and no parent, a subcategory has a parent and no tag.
  const top = (id: number, public_tag_id: number, title: string) => ({ id, parent_id: null, public_tag_id, title });
  const sub = (id: number, parent_id: number, title: string) => ({ id, parent_id, public_tag_id: null, title });
  return [
    top(1, 1, text("Orders and payments", "Заказы и оплата")),
    sub(11, 1, text("Payment methods", "Способы оплаты")),
    sub(12, 1, text("Delivery", "Доставка")),
    sub(13, 1, text("Order statuses", "Статусы заказов")),
    top(2, 1, text("Products", "Товары")),
    top(3, 1, text("My plan and invoices", "Тариф и счета")),
    top(4, 2, text("The shop's pages", "Страницы магазина")),
    sub(41, 4, text("Design", "Дизайн")),
    sub(42, 4, text("Domain", "Домен")),
    top(5, 2, text("Marketplaces", "Маркетплейсы")),
    sub(51, 5, "Ozon"),
    sub(52, 5, "Wildberries"),
    top(6, 2, text("Mobile application", "Мобильное приложение")),
    top(7, 3, text("Anything", "О чём угодно")),
  ];
});
