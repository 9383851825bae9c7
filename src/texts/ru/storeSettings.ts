/*
 * Russian texts for the settings of the shop and of its account, with sample addresses taken from
 * the app's settings.
 */
import { settings } from "@/platform/settings";
import type * as en from "../en/storeSettings";
import type { Texts } from "../texts";

export const shopSettings: Texts<typeof en.shopSettings> = {
  settings: "Настройки магазина",
  shopCard: "Карточка магазина",
  domains: "Домены",
  deliveryAndPickup: "Доставка и самовывоз",
  paymentTypes: "Способы оплаты",
  templateEditor: "Редактор шаблонa",
  templatesGallery: "Галерея шаблонов",
};

/**
 * emailHelper inserts both addresses when the module loads, so a later change of the settings
 * wouldn't show. Its `\n` starts the advice on a new line.
 */
export const accountSettings: Texts<typeof en.accountSettings> = {
  emailName: "Имя отправителя",
  titleHelper: "Это название покупатели видят на сайте и в письмах",
  phoneHelper: "По этому номеру вам смогут позвонить покупатели",
  emailHelper: `Адрес нужен, чтобы уведомлять вас и покупателей о заказах, отзывах и других событиях.\nЛучше указать почту на домене магазина, например ${settings.EXAMPLE_EMAIL}, иначе письма будут приходить с адреса ${settings.NO_REPLY_EMAIL}.`,
  emailNameHelper: "Это имя покупатели видят как отправителя ваших писем",
};
