import type * as en from "../en/filters";
import type { Texts } from "../texts";

export const productFilters: Texts<typeof en.productFilters> = {
  title: "По алфавиту",
  price: "По цене",
  age: "По дате",
  discount: "По скидке",
  sort_weight: "По весовому коэффициенту",
  popularity: "По популярности",
  manual: "Вручную",
  default: "По настройкам категории",
};

export const dialogFilters: Texts<typeof en.dialogFilters> = {
  onlineChat: "Онлайн чат",
  unread: "Непрочитанные",
  unanswered: "Неотвеченные",
  allDialogs: "Все диалоги",
  vk: "ВКонтакте",
};

export const tasksFilters: Texts<typeof en.tasksFilters> = {
  allTasks: "Все задачи",
  completed: "Выполненные",
  unfinished: "Невыполненные",
  assigned: "Назначенные мне",
  default: "По умолчанию",
  deadline: "Срок выполнения",
  created: "Дата создания",
  status: "Статус",
};
