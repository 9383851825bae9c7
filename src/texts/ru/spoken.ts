/*
 * Russian words that describe controls, places and charts in speech; many are in lower case, to
 * follow other words.
 */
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
  less: "Меньше",
  more: "Больше",
  up: "рост",
  down: "снижение",
  moveUp: "Переместить вверх",
  moveDown: "Переместить вниз",
  moveLeft: "Переместить влево",
  moveRight: "Переместить вправо",
  // Takes one object because `Texts` accepts only functions with a single parameter: place 2 and
  // count 5 give "2 из 5".
  place: ({ place, count }) => `${place} из ${count}`,
  edges: { left: "Левый край", top: "Верхний край", right: "Правый край", bottom: "Нижний край" },
  page: "Страница",
  chart: {
    period: ({ from, to }) => `С ${from} по ${to}`,
    // The day comes last, right after the highest value it belongs to.
    line: ({ first, last, most, day }) => `сначала ${first}, в конце ${last}, больше всего ${most}, ${day}`,
    before: "предыдущий период",
  },
  toNewest: "К последнему сообщению",
};
