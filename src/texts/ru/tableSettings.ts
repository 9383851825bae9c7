/*
 * Names and explains the columns of two tables, advert campaigns and product analytics, for
 * showing and hiding them. `column` pairs a label with its tooltip text, while `lines` and
 * `paragraphs` join longer explanations. Some texts are borrowed from the adverts, the dashboard
 * and the glossary, so a change there shows here too. The product half is in turn read by
 * productAnalytics while that module loads, which is why this one must not import it. Rewording a
 * product tooltip therefore can also change the long help on the figures.
 */
import type { tableSettings as en } from "../en/tableSettings";
import { productClasses } from "../glossary/ru";
import { column, lines, paragraphs } from "../help";
import type { Texts } from "../texts";
import { adverts } from "./adverts";
import { dashboard } from "./dashboard";

/**
 * Labels of sums are functions of the currency, and so is the tooltip of `tags`; the others are
 * plain strings. In the campaigns, `costs` takes over the whole tooltip object of the adverts,
 * while `profit` and `drr` take only its text. The formulas by example: 20 clicks on 1000 views
 * give a CTR of 2%, and 500 spent on them a CPC of 25; with 4 orders the CPA is 125. A product
 * sold for 1000 with 400 cost price, 100 logistics, 150 commission, no penalties and 50 adverts
 * leaves 300, a marginality of 30%.
 */
export const tableSettings: Texts<typeof en> = {
  title: "Отображение полей",
  advertsCampaigns: {
    visibleFields: {
      profit: column("Валовая прибыль", adverts.profit.tooltip.text),
      costs: { label: "Расходы", tooltip: adverts.costs.tooltip },
      abc: column(
        "ABC",
        lines(
          "Классы кампаний по обороту заказов в рублях:",
          "A — самые эффективные кампании, приносят 70–80% общего оборота заказов",
          "B — кампании со средней эффективностью, приносят 15–25%",
          "C — менее эффективные кампании, всего 5–10%",
        ),
      ),
      external_type: column("Тип", "Тип кампании на маркетплейсе."),
      turnover: column(
        (currency: string) => `Заказы ${currency}`,
        "Общая выручка с заказов, которые принесла кампания.",
      ),
      orders_count: column("Заказы шт.", "Сколько заказов принесла кампания."),
      drr: column("ДРР", adverts.drr.tooltip.text),
      views: column("Просмотры", "Сколько покупателей увидели карточки ваших товаров."),
      clicks: column("Клики", "Сколько раз покупатели перешли в карточку товара."),
      ctr: column(
        "CTR",
        paragraphs(
          "Доля людей, которые кликают по рекламе, среди всех, кто её увидел. Высокий CTR означает, что реклама вызывает интерес.",
          "<b>(Клики / Показы) × 100%</b>",
        ),
      ),
      cpc: column(
        "CPC",
        paragraphs(
          "Сколько в среднем кампания платит за один клик. Чем меньше, тем эффективнее реклама.",
          "<b>Рекламные расходы / Клики</b>",
        ),
      ),
      cpa: column(
        "CPA",
        paragraphs(
          "Сколько в среднем кампания платит за одного нового покупателя. Чем меньше, тем эффективнее реклама.",
          "<b>Рекламные расходы / Заказы</b>",
        ),
      ),
    },
  },
  productAnalytics: {
    visibleFields: {
      marginality: column(
        "Маржинальность",
        paragraphs(
          "Сколько процентов от продаж составляет маржа.",
          "<b>Маржинальность = (цена продажи – себестоимость – логистика – комиссия маркетплейса – штрафы – реклама) / продажи × 100%</b>",
        ),
      ),
      costs: column(
        "Сумма расходов",
        "Все расходы на проданный товар: себестоимость, продвижение, логистика, комиссия, штрафы и другие списания.",
      ),
      cost_price: column(
        "Себестоимость",
        "Сколько стоило купить или произвести товары. Учитываются заказы в статусе «Доставлен».",
      ),
      tags: column("Метки", (currency: string) => paragraphs(...productClasses(currency))),
      fulfillment_strategies: column("Схема", dashboard.salesScheme.tooltip.text),
      delivered_orders_total: column((currency: string) => `Продажи ${currency}`, "Общая стоимость проданных товаров."),
      delivered_orders_count: column("Продажи шт.", "Количество проданных товаров."),
      delivered_orders_average: column(
        "Средний чек",
        "Средняя цена продажи с учётом СПП (скидки маркетплейса) и без вычета переменных расходов: продвижения, логистики, комиссии маркетплейса, штрафов и других списаний.",
      ),
      returned_orders_total: column(
        (currency: string) => `Возвраты ${currency}`,
        "Общая стоимость возвращённых товаров.",
      ),
      returned_orders_count: column("Возвраты шт.", "Количество возвращённых товаров."),
      cancelled_orders_total: column(
        (currency: string) => `Отмены ${currency}`,
        "Общая стоимость товаров в отменённых заказах.",
      ),
      cancelled_orders_count: column("Отмены шт.", "Количество товаров в отменённых заказах."),
      delivered_orders_percent: column("Процент выкупа", "Доля заказанных товаров, которые покупатели выкупили."),
      margin: column(
        "Маржа",
        paragraphs(
          "Продажи за вычетом расходов.",
          "<b>Маржа = цена продажи без СПП – себестоимость (если указана) – логистика с учётом возвратов – комиссия маркетплейса – штрафы – реклама</b>",
        ),
      ),
      delivery: column("Логистика", "Расходы на доставку товаров покупателю."),
      reverse_delivery: column("Обратная логистика", "Расходы на доставку товаров обратно от покупателя."),
      fulfillment: column("Обработка товаров", "Расходы на обработку товаров на складах или в сортировочных центрах."),
      acquiring: column("Эквайринг", "Расходы на приём платежей и перевод денег."),
      promotion: column("Продвижение", "Расходы на рекламные кампании товара и другой маркетинг."),
      commission: column("Комиссия", "Сколько маркетплейс берёт за свои услуги. Зависит от категории товара."),
      penalties: column("Штрафы", "Сколько маркетплейс списывает за нарушение его правил."),
    },
  },
};
