import type { noAccess as en } from "../en/noAccess";
import type { Texts } from "../texts";

export const noAccess: Texts<typeof en> & { createImageNoAccess: string } = {
  noAccess: "У Вас нет доступа к этому действию",
  updateOrdersNoAccess: "У Вас нет доступа к изменению этих полей заказа",
  updateProductsNoAccess: "У Вас нет доступа к изменению этих полей товара",
  indexCollectionsNoAccess: "У Вас нет доступа к просмотру категорий",
  showTempUrlNoAccess: "Возникла ошибка при авторизации :<",
  deleteVariantNoAccess: "У вас нет доступа к удалению модификаций",
  updateVariantNoAccess: "У вас нет доступа к изменению модификаций",
  createImageNoAccess: "У Вас нет доступа к добавлению картинок",
};
