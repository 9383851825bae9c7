/*
 * Builds the Russian texts for the analytics of products: the long help on the figures, the
 * attention zones, the sorting and the notices. Most explanations come from the column tooltips in
 * tableSettings, so a figure is described in the same words in both places. Texts that show money
 * are functions that get the currency when they are displayed, while the rest is fixed when the
 * module loads. The error texts are those of the advert campaigns, shared by reference.
 */
import type { productAnalytics as en } from "../en/productAnalytics";
import { productClasses, salesSchemes } from "../glossary/ru";
import { card, lines, meaning, paragraphs } from "../help";
import type { Texts } from "../texts";
import { advertsCampaigns } from "./adverts";
import { tableSettings } from "./tableSettings";

/**
 * Read while the module loads, so tableSettings must be complete by then. If it imported this
 * module in turn, the circular import could leave it undefined here.
 */
const columns = tableSettings.productAnalytics.visibleFields;

/**
 * The letters in `abcd_profit`, in the options and in the help are the same classes seen from
 * different sides: profit class A is shown as ₽₽₽ and D, the loss, as -₽. A change to a class has
 * to be made in all of these places. The tooltip of the attention zones calls productClasses
 * without a currency, since this text is a plain string and has none to pass on; the result must
 * still read well without it.
 */
export const productAnalytics: Texts<typeof en> = {
  title: "Аналитика товаров",
  description:
    "В этом разделе представлена информация о товарах: прибыль, расходы и другие составляющие, которые отражают эффективность продаж каждого товара",
  specifyCost: "Укажите себестоимость",
  calculating: "Пересчитываем...",
  header: {
    tableSettings: "Настроить отображение полей",
    downloadReport: "Скачать отчёт",
  },
  total: {
    text: "Итого",
    tooltip: {
      title: "Описание полей",
      // Each argument of `paragraphs` becomes one paragraph, 21 in all, and a test counts them.
      // The labels and the schemes are joined by `lines` first, so that each group stays a single
      // paragraph. The currency goes into four places: the ABC line and the totals of sales,
      // returns and cancellations. Those three names are written out because the column labels are
      // functions, not strings. Margin and marginality have short texts of their own, as their
      // column tooltips consist of two paragraphs with a formula.
      text: (currency) =>
        paragraphs(
          meaning("Маржинальность", "Сколько процентов от продаж составляет маржа."),
          meaning(columns.costs.label, columns.costs.tooltip.text),
          meaning("Себестоимость", columns.cost_price.tooltip.text),
          lines(
            meaning("Метки", "Товары размечены по трём анализам:"),
            "<b><green>₽₽₽</green>-анализ</b> — прибыльность товаров на основе маржинальности.",
            `<b><green>A</green><orange>B</orange><red>C</red>-анализ</b> — эффективность товаров на основе продаж в ${currency}.`,
            "<b><green>X</green><orange>Y</orange><red>Z</red>-анализ</b> — стабильность спроса и оборота.",
          ),
          lines(meaning("Схема", "Как вы и маркетплейс делите работу над заказом:"), ...salesSchemes),
          meaning(`Продажи ${currency}`, columns.delivered_orders_total.tooltip.text),
          meaning("Продажи шт.", columns.delivered_orders_count.tooltip.text),
          meaning(`Возвраты ${currency}`, columns.returned_orders_total.tooltip.text),
          meaning("Возвраты шт.", columns.returned_orders_count.tooltip.text),
          meaning(`Отмены ${currency}`, columns.cancelled_orders_total.tooltip.text),
          meaning("Отмены шт.", columns.cancelled_orders_count.tooltip.text),
          meaning("Средний чек", columns.delivered_orders_average.tooltip.text),
          meaning("Процент выкупа", columns.delivered_orders_percent.tooltip.text),
          meaning("Маржа", "Продажи за вычетом расходов."),
          meaning("Логистика", "Расходы на доставку товаров покупателю и обратно."),
          meaning("Обратная логистика", columns.reverse_delivery.tooltip.text),
          meaning("Обработка товаров", columns.fulfillment.tooltip.text),
          meaning("Эквайринг", columns.acquiring.tooltip.text),
          meaning("Продвижение", columns.promotion.tooltip.text),
          meaning("Комиссия", columns.commission.tooltip.text),
          meaning("Штрафы", columns.penalties.tooltip.text),
        ),
    },
  },
  productCount: card(
    "Количество товаров",
    "Товары в Tarvelo, по которым есть данные за выбранный период и с учётом фильтров.",
  ),
  forSelectedPeriod: "За выбранный период",
  withSales: "С продажами",
  abcd_profit: {
    A: "₽₽₽",
    B: "₽₽",
    C: "₽",
    D: "-₽",
  },
  attentionZone: {
    initial: {
      "1": "Создают наибольший убыток",
      "2": "Наибольшие прибыль и объем продаж",
      "3": "Высокая маржинальность, но низкий оборот",
      "4": "Высокая маржинальность, но нестабильный спрос",
      "5": "Убыточные с регулярным спросом",
    },
    card: {
      title: "Зоны внимания",
      tooltip: {
        title: "Зоны внимания",
        text: paragraphs("Используйте зоны внимания как фильтры или создавайте свои.", ...productClasses()),
      },
      edit: "Изменить",
    },
    form: {
      screenTitleNew: "Новая зона внимания",
      screenTitleEdit: "Настройка зоны внимания",
      abcdLabel: "Прибыльность (₽₽₽)",
      abcLabel: "Объём продаж (ABC)",
      xyzLabel: "Спрос (XYZ)",
    },
    options: {
      abcd: {
        A: "Высокая (₽₽₽)",
        B: "Средняя (₽₽)",
        C: "Низкая (₽)",
        D: "Убыточная (-₽)",
      },
      abc: {
        A: "Много продаж (A)",
        B: "Умеренные продажи (B)",
        C: "Мало продаж (C)",
      },
      xyz: {
        X: "Стабильный (X)",
        Y: "Средний (Y)",
        Z: "Нестабильный (Z)",
      },
    },
    errors: {
      noTags: "Выберите хотя бы 1 метку",
    },
    alerts: {
      removeZone: "Удалить зону внимания",
    },
  },
  sortFields: {
    marginality: "Маржинальность",
    costs: "Сумма расходов",
    cost_price: "Себестоимость",
    // A function, unlike its neighbours, so readers of `sortFields` must handle both kinds, as
    // formatString does: with "₽" it gives "Продажи ₽", and a plain entry comes back unchanged.
    // The keys match the table columns except `tags` and `fulfillment_strategies`, which have no
    // entry here.
    delivered_orders_total: (currency) => `Продажи ${currency}`,
    delivered_orders_count: "Продажи шт.",
    delivered_orders_average: "Средний чек",
    // Takes the currency because it is a sum; the count below is in pieces and needs none.
    returned_orders_total: (currency) => `Возвраты ${currency}`,
    returned_orders_count: "Возвраты шт.",
    // The English entry must be a function too, or the types no longer match.
    cancelled_orders_total: (currency) => `Отмены ${currency}`,
    cancelled_orders_count: "Отмены шт.",
    delivered_orders_percent: "Процент выкупа",
    margin: "Маржа",
    delivery: "Логистика",
    reverse_delivery: "Обратная логистика",
    fulfillment: "Обработка товаров",
    acquiring: "Эквайринг",
    promotion: "Продвижение",
    commission: "Комиссия",
    penalties: "Штрафы",
  },
  filter: {
    total: {
      name: "Итоги",
      average: "Среднее за 1 шт.",
    },
  },
  notifications: {
    noData: "Данных пока нет",
    noDataDescription: "Как только у вас появятся продажи, здесь появится аналитика по товарам",
    connectMarketplace: "Подключите маркетплейс",
    connectMarketplaceDescription:
      "Настройте интеграцию, чтобы получать подробную аналитику и повышать эффективность бизнеса",
    setCostPrice: "Заполните себестоимость",
    // The abbreviation "шт." has one form for all numbers, so 1, 3 and 5 fit without choosing a
    // Russian plural.
    setCostPriceDescription: (count) =>
      `Для точного расчёта аналитики не хватает данных о себестоимости товаров (${count} шт.)`,
  },
  errors: advertsCampaigns.errors,
  emptyList: {
    text: "За выбранный период товаров нет",
    searchText: "За выбранный период ничего не найдено",
    secondaryText: "Попробуйте изменить период или дождитесь продаж",
  },
};
