import type * as en from "../en/adverts";
import { card, lines, meaning, paragraphs } from "../help";
import type { Texts } from "../texts";

export const adverts: Texts<typeof en.adverts> = {
  tabName: "Реклама",
  charts: {
    orders: {
      text: "Динамика заказов",
      without_adverts: "Без рекламы",
      with_adverts: "С рекламой",
      adverts_costs: "Рекламные расходы",
    },
    views: {
      text: "Динамика показов",
      views_product: "Просмотры товаров",
      clicks_product: "Клики по товару",
      ctr: "CTR",
    },
  },
  notification: {
    stats: {
      title: "Подключите маркетплейс",
      text: "Настройте интеграцию с Ozon или Wildberries, чтобы получать подробную аналитику и повышать эффективность бизнеса",
      action_text: "Подключить",
    },
    adverts: {
      title: "Подключите рекламный ключ",
      text: "Это позволит получать актуальную информацию о рекламных кампаниях в реальном времени",
      action_text: "К каналам продаж",
    },
    noData: {
      title: "Данных пока нет",
      text: "Как только вы запустите рекламную кампанию на маркетплейсе, здесь появится аналитика основных показателей",
    },
  },
  mainTitle: "Реклама товаров",
  mainSubtitle:
    "В этом разделе представлена информация о рекламных кампаниях товаров на маркетплейсах Ozon и Wildberries",
  campaignsButtonText: "Рекламные кампании",
  orders: {
    ...card(
      "Заказы",
      paragraphs(
        meaning("Общие", "Все ваши заказы: с рекламными кампаниями и без них."),
        meaning("С рекламных кампаний", "Заказы, которые принесли рекламные кампании."),
        meaning("Без рекламных кампаний", "Заказы, которые покупатели сделали без влияния рекламы."),
      ),
    ),
    total: "Общие",
    adverts: "С рекламных кампаний",
    without_adverts: "Без рекламных кампаний",
  },
  costs: card("Рекламные расходы", "Сколько вы потратили на рекламные кампании."),
  profit: card(
    "Валовая прибыль",
    "Общая выручка от продаж за вычетом прямых расходов на рекламу. Накладные расходы не учитываются.",
  ),
  drr: card(
    "ДРР",
    paragraphs(
      "Доля выручки с рекламных заказов, которую вы тратите на рекламу. Чем она ниже, тем эффективнее реклама.",
      "<b>(Рекламные расходы / Заказы) × 100%</b>",
    ),
  ),
  views: {
    ...card(
      "Просмотры",
      paragraphs(
        meaning("Просмотры товаров", "Сколько покупателей увидели карточки ваших товаров."),
        meaning("Клики по товару", "Сколько раз покупатели перешли в карточку товара."),
        lines(
          meaning("CTR", "Процент кликов от всех показов. Высокий CTR означает, что реклама вызывает интерес."),
          "(Клики / Показы) × 100%",
        ),
      ),
    ),
    views_product: "Просмотры товаров",
    clicks_product: "Клики по товару",
    ctr: "CTR",
  },
};

const promotion = "Рекламная кампания для акции";

export const advertsCampaigns: Texts<typeof en.advertsCampaigns> = {
  header: {
    title: "Рекламные кампании",
    tableSettings: "Настроить отображение полей",
    downloadReport: "Скачать отчёт",
  },
  statuses: {
    active: "Активна",
    deleted: "Удалена",
    not_running: "Не запущена",
    completed: "Завершена",
    suspended: "Приостановлена",
    moderation: "Модерация",
    moderation_error: "Ошибка модерации",
  },
  externalTypes: {
    ozon: {
      SKU: "Трафареты",
      SEARCH_PROMO: "Продвижение в поиске",
      BOOSTING_SKU: "Каталог",
      BRAND_SHELF: "Брендовая полка",
      BANNER: "Баннер",
      ACTION: promotion,
      ACTION_CAS: promotion,
      PROMO_PACKAGE_SERVICE: promotion,
      SIS: "Непонятно что",
      EXTERNAL_GOOGLE: "Внешняя рекламная кампания",
    },
    wildberries: {
      "4": "Реклама в каталоге",
      "5": "Реклама в карточке товара",
      "6": "Реклама в поиске",
      "7": "Рекомендации на главной",
      "8": "Автоматическая",
      "9": "Поиск + каталог",
    },
  },
  sortFields: {
    status: "Статус",
    start_date: "Дата начала",
    end_date: "Дата окончания",
    created_date: "Дата создания",
    profit: "Валовая прибыль",
    costs: "Расходы",
    abc: "ABC",
    external_type: "Тип",
    turnover: (currency) => `Заказы ${currency}`,
    orders_count: "Заказы шт.",
    drr: "ДРР",
    views: "Просмотры",
    clicks: "Клики",
    ctr: "CTR",
    cpc: "CPC",
    cpa: "CPA",
  },
  emptyList: {
    noCampaigns: {
      text: "Рекламных кампаний нет",
      secondaryText:
        "Как только вы запустите рекламную кампанию на маркетплейсе, здесь появится аналитика основных показателей",
    },
  },
  errors: {
    downloadReport: "Не удалось скачать отчет. Попробуйте позже.",
  },
};
