import type { lists as en } from "../en/lists";
import type { Texts } from "../texts";

export const lists: Texts<typeof en> = {
  search: "Поиск",
  noResults: "Нет результатов",
  documentation: "Документация",
  refresh: "Обновить",
  errorInternet: "Нет подключения к интернету",
  errorInternetDescription: "Проверьте подключение и попробуйте ещё раз",
  selected: "Выбрано",

  refine: "Фильтры",
  statusFilters: "Статусы",
  viewsFilter: "Представления",
  removeFilters: "Очистить фильтры",
  all: "Все",
  allFilters: "Все",

  sortFilters: "Сортировка",
  sortOrder: "Порядок сортировки",
  increasing: "Возрастание",
  decreasing: "Убывание",
  // Lower case: they follow the name of an order, as in «По алфавиту - по возрастанию».
  ascSort: "по возрастанию",
  descSort: "по убыванию",
};
