/**
 * Holds the review texts as plain data, looked up by the store's language and then by the mood
 * that moodOf gives for a rating. Seeding picks a comment from reviews, and the single answer
 * serves twice: as the reply in the chat of a completed review and as the base of the generated
 * message in feedbackRoutes.ts. Bad covers 1 to 3 stars, so its texts have to suit a middling
 * rating as well as the worst. The tuple type demands at least one text, so a pick from reviews
 * can't meet an empty list.
 */
type Texts = [string, ...string[]];

/** The texts of good and bad reviews, with the store's answer. */
export const reviewTexts: Record<"en" | "ru", Record<"good" | "bad", { reviews: Texts; answer: string }>> = {
  en: {
    good: {
      reviews: [
        "Lovely! Even nicer than in the picture.",
        "Arrived a day early and well wrapped. My daughter has claimed it already.",
        "Good quality, sits well in the hand.",
        "Bought a second one for the office",
        "Light, warm, not too big. The only thing I would change is the colour of the box, but who looks at the box when there is tea to be had? I will certainly order again before the holidays, for my sisters and for the neighbour who waters our flowers.",
        "👍👍👍",
      ],
      answer: "Thank you for your kind words! We look forward to seeing you again.",
    },
    bad: {
      reviews: [
        "The colour is nothing like the picture.",
        "Came with a crack. I had to wait a week for nothing.",
        "Smaller than I thought",
        "It does its job, but the price!",
      ],
      answer: "We are sorry that it let you down. Please return it through the marketplace, we'll make up for it.",
    },
  },
  ru: {
    good: {
      reviews: [
        "Очень красиво! Вживую даже лучше, чем на фото.",
        "Пришло на день раньше, хорошо упаковано. Дочка сразу забрала к себе.",
        "Качество отличное, свет мягкий.",
        "Взяли вторую на работу",
        "Светит тепло, глаза не устают, собирается за пять минут. Единственное, что я бы поменяла, это цвет коробки, но кто же смотрит на коробку, когда вечером можно наконец спокойно почитать? Обязательно закажу ещё к праздникам, сёстрам и соседке, которая поливает наши цветы.",
        "👍👍👍",
      ],
      answer: "Спасибо за тёплые слова! Будем рады видеть вас снова.",
    },
    bad: {
      reviews: [
        "Цвет совсем не как на фото.",
        "Пришла с трещиной. Неделю ждали зря.",
        "Меньше, чем думала",
        "Работает, но цена!",
      ],
      answer: "Нам жаль, что товар вас подвёл. Оформите возврат на маркетплейсе, мы всё исправим.",
    },
  },
};
