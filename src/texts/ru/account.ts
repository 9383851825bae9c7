import type { account as en } from "../en/account";
import type { Texts } from "../texts";

export const account: Texts<typeof en> = {
  welcome: "Добро пожаловать в Tarvelo",
  and: "и",
  shop: "Магазин",
  current: "Текущий",

  profileAndAccount: "Профиль и аккаунт",
  goToProfileButton: "Профиль",
  goToInvoicesButton: "Счета",
  goToUsersButton: "Пользователи",
  openBO: "Панель администратора",
  pushNotifications: "Push-уведомления",

  website: "Сайт",
  seo: "SEO и продвижение",

  techInfo: "Техническая информация",
  appVersion: "Версия приложения",
  shopId: "ID магазина",
  userId: "ID пользователя",
  deviceId: "ID устройства",
  firstEntry: "Первый вход",
  lastEntry: "Последний вход",
  pushToken: "Push-токен",
};
