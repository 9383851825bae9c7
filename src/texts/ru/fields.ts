import type { fields as en } from "../en/fields";
import type { Texts } from "../texts";

export const fields: Texts<typeof en> = {
  name: "Имя",
  middleName: "Отчество",
  surname: "Фамилия",
  phone: "Телефон",
  email: "Email",
  emailError: "Введите правильный email",
  titleLabel: "Название",
  descriptionLabel: "Описание",
  comment: "Комментарий",
  date: "Дата",
  time: "Время",

  enterText: "Введите текст",
  enterNumber: "Введите номер",
  noChoiceMade: "Ничего не выбрано",
  notSelected: "Не выбрано",
  noDescription: "Нет описания",
  removedVariant: "Удалено",
};
