import type * as en from "../en/dashboard";
import { salesSchemes } from "../glossary/ru";
import { card, meaning, paragraphs } from "../help";
import type { Texts } from "../texts";

const indicators = {
  ordered: card("Заказано", "Всё, что заказали покупатели."),
  delivered: card("Доставлено", "Заказы, которые получили покупатели."),
  cancelled: card("Отменено", "Заказы, которые отменили до того, как их получил покупатель."),
  returned: card("Возвращено", "Заказы, которые покупатели вернули."),
  purchase: card(
    "Процент выкупа",
    "Доля успешно доставленных заказов среди всех доставленных, отменённых и возвращённых.",
  ),
};

export const dashboard: Texts<typeof en.dashboard> = {
  tabName: "Сводка",
  dataFailed: "Ошибка при загрузке данных",
  dataFailedText: "Попробуйте позже",
  notifications: {
    costPrice: {
      title: "Прибыль считается некорректно",
      text: (count) => `Заполните себестоимость товаров: ${count}\u00A0шт.`,
    },
    empty: {
      title: "Данных пока нет",
      text: "Как только вы начнёте продавать, здесь появится аналитика основных показателей.",
    },
  },
  header: {
    title: "Сводная аналитика",
    subtitle: "Аналитика эффективности бизнеса для принятия решений на основе данных.",
    period: "Период сравнения",
  },
  channels: {
    title: "Доли каналов по продажам",
    instruction:
      "Настройте интеграцию с внешними площадками, чтобы получать подробную аналитику и повышать эффективность бизнеса.",
  },
  profitAndLossTooltip: {
    title: "Прибыль и убыток",
    text: "Разница между вашими доходами и расходами.",
  },
  profitAndLossByPeriod: " по сравнению с предыдущим периодом.",
  profit: {
    title: "Прибыль",
    increased: "увеличилась на ",
    decreased: "снизилась на ",
  },
  loss: {
    title: "Убыток",
    increased: "увеличился на ",
    decreased: "снизился на ",
  },
  sale: {
    title: "Доходы",
    tooltip: {
      title: "Доходы",
      text: "Все деньги, которые вы получили за товары: продажи и компенсации.",
    },
    price: "Продажи",
    compensation: "Компенсации",
  },
  costs: {
    title: "Расходы",
    tooltip: {
      title: "Расходы",
      text: paragraphs(
        "<b>Продаёте только в своём интернет-магазине?</b> Тогда в расходах учитывается только себестоимость товаров.",
        "<b>Торгуете на маркетплейсах?</b> Тогда вы увидите и расходы на логистику, эквайринг, рекламу и другое.",
      ),
    },
    cost_price: "Себестоимость",
    commission: "Комиссия МП",
    acquiring: "Эквайринг",
    logistic: "Логистика",
    promotion: "Маркетинг",
    fulfillment: "Обработка товаров",
    penalties: "Штрафы",
    unknown: "Прочее",
  },
  keyIndicators: {
    routeTitle: "Основные показатели",
    title: "Основные показатели по заказам",
    tooltip: {
      title: "Основные показатели по заказам",
      text: paragraphs(...Object.values(indicators).map(({ tooltip }) => meaning(tooltip.title, tooltip.text))),
    },
    ...indicators,
    count: "Заказы",
    quantity: "Штуки",
  },
  showCharts: "Посмотреть динамику",
  salesScheme: {
    title: "Схема продаж",
    tooltip: {
      title: "Схема продаж",
      text: paragraphs(...salesSchemes),
    },
    siteNote: "Сайтам доступна только схема DBS",
  },
  dynamicEmpty: "Динамика по выбранному периоду недоступна. Пожалуйста выберите другой период.",
};

export const deficitProducts: Texts<typeof en.deficitProducts> = {
  tabName: "Дефицит",
  sorting: {
    fbo_quantity: "Остатки FBO",
    quantity: "Остатки FBS",
    sales_count: "Продажи за 30 дней",
    products_deficit_forecast: "Прогноз",
  },
  empty: "Данных о дефиците товаров нет",
  remainsFBO: "Остатки FBO",
  remainsFBS: "Остатки FBS",
  sales30days: "Продажи за 30 дней",
  forecast: "Прогноз",
  row: {
    ended: "Закончился",
    enoughFor: "Хватит на",
  },
};
