import type { clients as en } from "../en/clients";
import type { Texts } from "../texts";

export const clients: Texts<typeof en> = {
  clients: "Клиенты",
  client: "Клиент",
  createClient: "Создать клиента",
  emptyClientsListMain: "Ведите учёт клиентов",
  emptyClientsListDesc: "Добавьте клиентов, чтобы видеть историю их заказов и работать с ней",

  clientInfo: "Информация",
  mail: "Email",
  ordersAmount: "Сумма заказов",
  ordersQuantity: "Количество заказов",
  bonusPoints: "Бонусные баллы",
  clientRegistered: "Зарегистрирован",
  clientOrders: "Последние заказы",

  clientType: "Тип клиента",
  individualClient: "Физическое лицо",
  juridicalClient: "Юридическое лицо",
  clientTypesSupportFirstPart: 'У вас выключена поддержка клиентов с типом: "',
  clientTypesSupportSecondPart: '", перейдите в бэк оффис чтобы изменить этот параметр',
  createClientTypeError: "Вы не можете создать клиента этого типа",
  addressEntered: "Адрес заполнен и отобразится после создания клиента",
};
