import type { spoken as en } from "../en/spoken";
import type { Texts } from "../texts";

export const spoken: Texts<typeof en> = {
  help: "Подсказка",
  menu: "Меню",
  edit: "Редактировать",
  select: "Выбрать",
  unread: "есть непрочитанное",
  filtersSet: "фильтры заданы",
  print: "Печать",
  up: "рост",
  down: "снижение",
};
