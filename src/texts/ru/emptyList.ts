import type { emptyList as en } from "../en/emptyList";
import type { Texts } from "../texts";

export const emptyList: Texts<typeof en> = {
  emptySearch: "Ничего не найдено",
  changeSearch: "Попробуйте изменить поиск или очистите его",
  noAccess: "Нет доступа",
  getAccess: "Для получения доступа к разделу обратитесь к администратору магазина",
  gone: "Здесь больше ничего нет",
  goneText: "Возможно, запись удалили",
  changeFilters: "Выберите другие параметры фильтров или очистите их",
};
