import type { messages as en } from "../en/messages";
import type { Texts } from "../texts";

export const messages: Texts<typeof en> = {
  dialogs: "Диалоги",
  dialogsSettings: "Настройки диалогов",
  connecting: "Соединение",
  unknownClient: (id) => `Чат № ${id}`,
  deleteDialog: "Удалить диалог?",
  deleteSelectedDialogs: "Удалить выбранные диалоги?",

  goToDialog: "Перейти к диалогу",
  goToLastOrder: "Перейти к последнему заказу",
  goToClient: "Перейти к клиенту",

  dialogInputPlaceholder: "Введите текст...",
  attachment: "Вложение",
  photo: "Фото",
  video: "Видео",
  audioMessage: "Голосовое сообщение",
  file: "Файл",

  removedManager: "Менеджер был удален",
  autoSms: "Автоматическое SMS сообщение",
  autoMessage: "Автоматически",
  fromVk: "Из приложения ВКонтакте",
  fromWhatsApp: "Из приложения WhatsApp",
  fromInstagramApp: "Из приложения Instagram",
  fromAvitoApp: "Из приложения Avito",

  withComment: "C комментарием",

  ticketAttachmentAdd: "Добавить вложение",
  messageTime: {
    today: (time) => `Сегодня в ${time}`,
    yesterday: (time) => `Вчера в ${time}`,
    weekday: ({ day, time }) =>
      `${["В воскресенье", "В понедельник", "Во вторник", "В среду", "В четверг", "В пятницу", "В субботу"][day]} в ${time}`,
  },
  byteUnits: ["Б", "КБ", "МБ", "ГБ"],
};
