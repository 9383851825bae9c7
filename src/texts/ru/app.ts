import type { app as en } from "../en/app";
import type { Texts } from "../texts";

export const app: Texts<typeof en> = {
  home: "Главная",
  analytics: "Аналитика",
  traffic: "Посещения",
  back: "Назад",

  ticketFailure: "Произошла ошибка",
  ticketFailureMany: "Произошли ошибки",
  connectionError: "Проблемы с подключением к сети",
  serverError: "Кажется, какие-то проблемы на сервере",
  unproccesableError: "Что-то было введено некорректно",
  restartApp: "Перезагрузите приложение",
  autoLogout:
    "Авторизационные данные были удалены, изменены или пользователь заблокированы. Выполните повторный вход в учетную запись.",
  successResponse: "Изменения сохранены",

  attention: "Внимание!",
  areYouSure: "Вы уверены?",
  canNotUndone: "Это не может быть отменено",
  yesLabel: "Да",
  noLabel: "Нет",
};
