import type { feedback as en } from "../en/feedback";
import type { Texts } from "../texts";

export const feedback: Texts<typeof en> = {
  title: "Отзывы",
  stars: "звёзд",
  rating: "Рейтинг",
  notifications: {
    noData: "Данных пока нет",
    noDataDescription: "Отзывы появятся в разделе спустя пару часов после публикации на маркетплейсе",
  },
  overview: {
    description: "В этом разделе представлена информация об оценке ваших товаров на Wildberries",
    positive: "Положительные",
    negative: "Отрицательные",
    allReviews: "Все отзывы",
    storeRating: {
      title: "Рейтинг магазинов",
      text: "Средняя оценка всех товаров в магазине.",
    },
    productRating: "Рейтинг товаров",
    newReviews: {
      text: "Новые отзывы",
      tooltip: {
        title: "Новые отзывы",
        text: "Загрузка новых отзывов происходит раз в 2 часа. Отзывы остаются в «Новых», пока не будут прочитаны.",
      },
    },
    empty: {
      title: "Здесь пока что пусто",
      description: "Подключите свой магазин, чтобы увидеть оценки и отзывы",
    },
  },
  list: {
    withoutCommentWarn: "На отзыв без комментария нельзя ответить",
    sortFields: {
      rating: "Оценка",
      created_at: "Дата",
    },
    state: {
      all: "Все отзывы",
      new: "Новые",
      viewed: "Просмотренные",
      completed: "Архив",
    },
    rowBadge: {
      answered: "Отвечен",
      noAnswer: "Без ответа",
    },
    options: {
      star: {
        "5": "5 звёзд",
        "4": "4 звезды",
        "3": "3 звезды",
        "2": "2 звезды",
        "1": "1 звезда",
      },
    },
  },
  productRating: {
    sortByRating: "Сортировка по рейтингу",
    period: {
      week: "За 7 дней",
      month: "За 30 дней",
      all: "За всё время",
    },
  },
  dialog: {
    title: "Отзыв",
    inputPlaceholder: "Напишите или сгенерируйте...",
    ai: {
      title: "Генерация ответа с помощью нейросети",
      inputPlaceholder: "Дополнительные условия",
      hint: "Например: «Добавь в текст эмодзи» или «Добавь в текст 1 список» и т.п.",
      setUpAutoAnswer1: "Вы можете настроить автоответы в",
      setUpAutoAnswer2: " веб-версии",
      timeoutError: "Нейросеть не отвечает — попробуйте снова",
    },
    notification: {
      warn: "Пожалуйста, отвечайте покупателям вежливо. Не пишите в ответе контакты магазина или ссылки на сайты. Маркетплейс удаляет ответы с нарушениями.",
    },
  },
  emptyList: {
    title: "Здесь пока пусто",
    text: "Дождитесь, пока кто-то из покупателей оставит отзыв",
  },
};
