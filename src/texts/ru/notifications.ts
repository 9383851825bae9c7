import type { notifications as en } from "../en/notifications";
import type { Texts } from "../texts";

export const notifications: Texts<typeof en> = {
  screenHeader: "Уведомления",
  emptyList: {
    text: "Уведомлений пока нет",
    secondaryText: "Здесь появятся важные новости о вашем магазине",
  },
  alertsSectionTitle: "Срочные",
  readAllAlertTitle: "Прочитать все уведомления?",
  readAllAlertDescription:
    "Все уведомления которые можно прочитать - будут прочитаны. Они сохранятся в истории уведомлений в приложении, но пропадут из панели администратора на сайте.",
  dialogs: {
    integrationFailure: (channels) => `Интеграция с ${channels} - неактивна`,
    integrationDisabled: (channel) => `Интеграция с ${channel} - отключена`,
    linkToSettings: "Перейти в настройки",
  },
  marketplacesStatus: {
    title: "Статус маркетплейса",
    wildberries: "Wildberries",
    ozon: "Ozon",
  },
};
