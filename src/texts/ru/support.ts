/*
 * Russian texts for getting help and giving feedback: a chat, support tickets with their rating,
 * and a rating of the app itself.
 */
import type * as en from "../en/support";
import type { Texts } from "../texts";

/**
 * Where the chat can't be used, the last text sends users to the tickets instead.
 */
export const jivo: Texts<typeof en.jivo> = {
  name: "Чат со специалистами",
  description: "Быстрые ответы на короткие вопросы по сервису.",
  notAvailable: "Чат недоступен на этом устройстве. Пожалуйста, создайте обращение.",
};

/**
 * The first text ends with a colon and the second is the instruction that follows it.
 */
export const emptyTicket: Texts<typeof en.emptyTicket> = {
  toCreateTicket: "Для того, чтобы создать обращение:",
  createDiscription: "Подробно опишите проблему и приложите скриншот страницы, на которой она появляется",
};

/**
 * Describes two outcomes: a rating archives the ticket, while a sent message opens it again. A
 * negative rating needs a comment.
 */
export const ticketRate: Texts<typeof en.ticketRate> = {
  description:
    "Если проблема решена, пожалуйста, оцените работу техподдержки. Напишите комментарий и нажмите на иконку. Обращение переместится в архив.",
  reopenDescription: 'Или введите текст и нажмите "отправить", что бы открыть обращение снова.',
  ticketArchived: "Обращение перенесено в архив. Ваши комментарий и оценка:",
  emptyComentError: "При отрицательной оценке комментарий обязателен.",
  acceptButton: "Пометить как решенный.",
};

/**
 * The invitation differs by platform because each names its own store.
 */
export const rate: Texts<typeof en.rate> = {
  title: "Как вам приложение?",
  text: {
    ios: "Мы рады, что вам нравится приложение Tarvelo! Поделитесь своим опытом в App Store.",
    android: "Мы рады, что вам нравится приложение Tarvelo! Поделитесь своим опытом в Google Play.",
  },
  placeholder: "Расскажите, что нам улучшить",
  very_bad: "Очень плохо",
  bad: "Плохо",
  normal: "Нормально",
  good: "Хорошо",
  very_good: "Отлично",
  ticketSubject: "Обратная связь по мобильному приложению",
  estimate: "Оценка",
  hideForever: "Больше не спрашивать",
};
