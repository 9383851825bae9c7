/*
 * Collects Russian texts that belong to no single area: questions before an action, results, input
 * prompts, hints and notices about app versions. All are plain strings except the notice of a new
 * version, which gets the version number.
 */
import type { texts as en } from "../en/texts";
import type { Texts } from "../texts";

/**
 * Several texts promise what the app or the server does: the 15 seconds after a property is
 * deleted, the return of automatic discounts, the one SKU for all variants of a copy. If that
 * behaviour changes, these words must change too, as nothing links them to it.
 */
export const texts: Texts<typeof en> = {
  skipFirstSteps: "Пропустить первые шаги?",
  successDone: "Успешно выполнено",
  failedDone: "Не удалось выполнить",
  lastItem: "Последний элемент в списке",
  createShopComplite: "Ваш магазин готов",
  deliveryTimeSelectedWay: "Время доставки этим способом",
  fileDownloaded: "Документ сохранен в Файлы на вашем устройстве",
  startWorksFirstSteps: "Начните с первых шагов",
  automaticDiscountOff:
    "Если добавить ручную скидку, автоматические скидки этого заказа будут пересчитаны и отключены. Они вернутся, когда вы удалите все ручные скидки.",
  descriptionPushTokenForUser: "Техподдержка может попросить у вас скриншот этих полей.",
  scanHint: "Наведите камеру на штрих-код",
  deleteAccountTitle: "Удалить аккаунт?",
  deleteAccountText: "Аккаунт и все его данные будут удалены. Это действие нельзя отменить.",
  sendLeterToClient: "Отправить клиенту письмо о заказе?",
  enterPropertyTitle: "Введите название параметра",
  enterOptionTitle: "Введите название свойства",
  enterValueTitle: "Введите название значения",
  enterClientName: "Введите имя клиента",
  destroyOptionProcessing: "Идет удаление свойства, данные товаров обновятся через 15 секунд",
  copyProductSkuDescription:
    "Если артикул не указан, то у нового товара поле артикула будет очищено. При копировании товаров с несколькими вариантами указанный артикул будет применен ко всем вариантам",
  newIosAppInfoTitle: "У нас новое приложение",
  newIosAppInfoText1: "Это приложение больше не будет обновляться.",
  newIosAppInfoText2: "Установите новое из App Store, чтобы пользоваться всеми новыми возможностями.",
  productOrVariantWasDelete: "Этот товар или его вариант был удален.",
  // The version is inserted as it comes: "2.1" gives "Доступна новая версия приложения 2.1".
  newAppVersionAvailable: (version) => `Доступна новая версия приложения ${version}`,
  updateAppVersion: "Пожалуйста обновите приложение до актуальной версии.",
  moreFeaturesOnSite: "Больше возможностей на сайте",
  moreFeaturesOnSiteDescription: "Все возможности Tarvelo есть в панели администратора на сайте.",
};
