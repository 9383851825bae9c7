import type * as en from "../en/appSettings";
import type { Texts } from "../texts";

export const settings: Texts<typeof en.settings> = {
  settings: "Настройки приложения",
  common: "ОБЩИЕ",
  additional: "ДОПОЛНИТЕЛЬНЫЕ",
  orderSwipeable: {
    title: "Горизонтальное листание заказов",
    text: "Отключение горизонтального листания заказов в некоторых случаях может улучшить работу сенсора экрана в заказах.",
  },
  callerDetection: {
    title: "Определитель номера",
    text:
      "<p>Когда вам звонят, приложение ищет номер среди клиентов всех магазинов, в которые вы вошли, и показывает ФИО клиента и номер его последнего заказа.</p>" +
      "<p>Для этого нужен доступ к разделу клиентов.</p>" +
      "<p>Каждая проверка\u00A0— это запрос к магазину по сети, поэтому при плохой связи она может не сработать.</p>" +
      "<p>Если номер сохранён в контактах телефона, вы увидите контакт без дополнительной информации.</p>",
  },
};

export const entrySettings: Texts<typeof en.entrySettings> = {
  appLogin: "Вход в приложение",
  installCode: "Установите код для входа",
  entranceByCode: "Вход по коду",
  entranceByBiometrics: "Вход по биометрии",
  confirmBiometrics: "Подтвердите, что это вы",
  enterCode: "Введите код",
  enterNewCode: "Введите новый код",
  repeatNewCode: "Повторите новый код",
  changeCode: "Изменить код",
  codeChanged: "Код изменен",
  forgotCode: "Забыли код?",
  resetCode: "Сбросить код?",
  differentCodes: "Коды не совпадают. Попробуйте еще раз.",
  enterNumbers: "Введите любые 4 цифры, которые вы будете использовать для разблокировки приложения Tarvelo.",
  isAllow: "Вы хотите разрешить “Tarvelo” использовать вход по биометрии?",
  canDisable: "Вы можете отключить эту функцию в любое время в разделе “Настройки”",
  haveToAuth: "Ваш код сбросится, но нужно будет авторизоваться в приложении заново",
  protectYourAccount: "Обезопасьте свой аккаунт от постороннего входа, установив 4-значный код.",
};

export const pushSettings: Texts<typeof en.pushSettings> = {
  ordersSection: "ЗАКАЗЫ",
  ordersStatusesSection: "СТАТУСЫ",
  dialogsSection: "ДИАЛОГИ",
  salesChannelsSection: "КАНАЛЫ ПРОДАЖ",
  systemSection: "СИСТЕМНЫЕ",
  notification_enabled: "Разрешить push-уведомления",
  orders: "Уведомления по заказам",
  orders_create: "Новые заказы",
  orders_payment: "Оплата заказов",
  orders_responsible_me: "Заказы, за которые я отвечаю",
  orders_only_my_statuses: "Только по моим заказам",
  orders_tasks: "Уведомления по задачам",
  messengers_messages: "Новые сообщения",
  messengers_channels_errors: "Ошибки мессенджеров",
  messengers_feedbacks: "Новые отзывы",
  sales_channels_errors: "Ошибки каналов продаж",
  sales_channels_supplies: "Отгрузки",
  sales_channels_analytics: "Аналитика",
  system_news: "Новости Tarvelo",
  system_tickets: "Обращения в техподдержку",
  system_invoices: "Счета",
  system_notification: "Системные уведомления",
};
