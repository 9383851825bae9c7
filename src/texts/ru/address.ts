import type { address as en } from "../en/address";
import type { Texts } from "../texts";

export const address: Texts<typeof en> = {
  address: "Адрес",
  chooseAdress: "Введите адрес",
  country: "Страна",
  fullLocalityName: "Населённый пункт",
  enterFullLocalityName: "Введите населённый пункт",
  enterCity: "Введите город",
  street: "Улица",
  house: "Дом",
  flat: "Квартира",
  zip: "Индекс",
  noAddressRequired: "Адрес не требуется",

  noAddressFields: "В настройках магазина нет полей адреса.",
  errorShippingAddress: "Мы не смогли распознать адрес, возможны проблемы с оценкой стоимости доставки",
  lackOfInformation: "Недостаточно данных для перехода на карты",
  mapApplicationNotInstalled: "Выбранное приложение не установлено.",
};
