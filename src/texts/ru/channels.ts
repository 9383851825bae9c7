import type * as en from "../en/channels";
import { messengersChannels as names } from "../en/channels";
import type { Texts } from "../texts";

export const salesChannels: Texts<typeof en.salesChannels> = {
  // The first letter of this key is Cyrillic.
  сhannel: "Канал продаж",
  channels: "Каналы продаж",
  add: "Добавить канал",
  emptyChannels: "Все доступные каналы для мобильного приложения - подключены",
  sellThrough: "Продавайте на маркетплейсах, в соцсетях и на своём сайте",
};

export const messengersChannels: Texts<typeof en.messengersChannels> = names;

export const emptyDialogs: Texts<typeof en.emptyDialogs> = {
  setupDialogs:
    "Настройте мультиканальный чат в Tarvelo - общайтесь с клиентами в WhatsApp, Telegram, Viber, Instagram, ВКонтакте, Email в одном окне - отправляйте им файлы и документы",
  dialogsAdvantage1: "Автоматически уведомляйте клиента о статусах заказа и доставки",
  dialogsAdvantage2: "Настраивайте уникальные шаблоны и целевые действия их отправки",
  dialogsAdvantage3: "Установите виджеты мессенджеров и онлайн чат на ваш сайт",
  dialogsAdvantage4: "Настраивайте массовые рассылки через sms и email",
  goToDialogsSettings: "Настроить диалоги",
};
