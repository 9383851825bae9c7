/**
 * Holds the support texts in both languages as plain data. Each Question is one exchange: a
 * subject, the user's words and the team's reply, with optional attachments on either side. The
 * English and Russian lists run parallel, five themes in the same order, so a question added to
 * one needs its partner in the other to keep them alike. The tuple type demands at least one
 * question per language. Unlike these, firstAnswer is used live: write in ticketRoutes.ts adds it
 * three seconds after a user's message.
 */
interface Question {
  subject: string;
  question: string;
  /**
   * Required like the question, so no entry can stand without a reply.
   */
  answer: string;
  /** The names of the question's attachments, as `answerFiles` are the answer's. */
  files?: string[];
  /**
   * Left out where the answer has no attachment; in each language only the invoice question has
   * one.
   */
  answerFiles?: string[];
}

/** The questions and answers of the seeded tickets. */
export const questions: Record<"en" | "ru", [Question, ...Question[]]> = {
  en: [
    {
      subject: "How do I add a second warehouse?",
      question: "Hello! We have rented a second room across the street. Can stocks be counted apart?",
      answer: "Good afternoon! Yes: Settings, Warehouses, Add. Stocks then show for each warehouse.",
    },
    {
      subject: "The payment page stays white",
      question: "Two customers told us that nothing happens after they choose a card.",
      answer: "Thank you for telling us. The bank had trouble until noon; all payments have been repeated.",
      files: ["blue-mug.jpg"],
    },
    {
      subject: "Own domain",
      question: "I bought a domain, where do I enter it?",
      answer: "Under Settings, Domains. It takes up to a day until everybody sees the shop there.",
    },
    {
      subject:
        "An order came twice from the marketplace, with different numbers, and the second one can't be cancelled",
      question: "Please look at the orders of Tuesday evening.",
      answer: "We have removed the copy; the customer was not charged twice.",
      files: ["chipped-mug.jpg", "steaming-mug.mp4", "sizes.txt"],
    },
    {
      subject: "Invoice for the accountant",
      question: "Could you send the invoices of the last quarter?",
      answer: "They are under Invoices in your back office, with stamps.",
      answerFiles: ["prices.pdf"],
    },
  ],
  ru: [
    {
      subject: "Как добавить второй склад?",
      question: "Здравствуйте! Сняли помещение через дорогу. Можно вести остатки отдельно?",
      answer: "Добрый день! Да: Настройки, Склады, Добавить. Остатки появятся по каждому складу.",
    },
    {
      subject: "Белый экран при оплате",
      question: "Двое покупателей сказали, что после выбора карты ничего не происходит.",
      answer: "Спасибо, что сообщили. У банка был сбой до полудня, все платежи повторены.",
      files: ["bedside-lamp.jpg"],
    },
    {
      subject: "Свой домен",
      question: "Купила домен, где его указать?",
      answer: "В разделе «Настройки», «Домены». Магазин откроется там в течение суток.",
    },
    {
      subject: "Заказ с маркетплейса пришёл дважды под разными номерами, и второй не получается отменить",
      question: "Посмотрите, пожалуйста, заказы за вечер вторника.",
      answer: "Мы убрали копию, деньги дважды не списывались.",
      files: ["cracked-lamp.jpg", "steaming-mug.mp4", "sizes-ru.txt"],
    },
    {
      subject: "Счета для бухгалтера",
      question: "Можете прислать счета за прошлый квартал?",
      answer: "Они лежат в бэк-офисе в разделе «Счета», с печатями.",
      answerFiles: ["price-list-ru.pdf"],
    },
  ],
};

/**
 * Plain full names without ids, three for each language. The manager of a reply written in
 * ticketRoutes.ts likewise holds only a full_name, whereas a user has an id and a name.
 */
export const supportTeam = {
  en: ["Margaret Hill", "Daniel Osei", "Nina Petrova"],
  ru: ["Маргарита Холмова", "Даниил Осин", "Нина Петрова"],
};

/** The support team's answer to a new message. */
export const firstAnswer = {
  en: "Thank you for writing! We are looking into it and will be back soon.",
  ru: "Спасибо, что написали! Уже разбираемся и скоро вернёмся с ответом.",
};
