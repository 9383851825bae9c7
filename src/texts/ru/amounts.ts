import type { amounts as en } from "../en/amounts";
import type { Texts } from "../texts";

export const amounts: Texts<typeof en> = {
  price: "Цена",
  total: "Итого",
  sum: "Сумма",
  quantity: "Количество",
  unit: "шт.",
  weight: "Вес",
  weightUnit: "кг",
  shortDay: "д.",
};
