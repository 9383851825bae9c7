/*
 * Answers the two dashboard requests, one with totals and money flows and one with chart series.
 * Both load the sales once through salesOf, which filters by channel and scheme but not by period.
 * The same list therefore serves the current and the previous period, and isWithin picks the days
 * later. Sums are built unrounded by flowsOf and indicatorsOf, and withTrends rounds them and adds
 * the change in per cent. Placed orders go by their order day, while outcomes, income and expenses
 * go by the closing day.
 */
import type { Store } from "../base/store";
import { salesChannels } from "../stores/dictionaries";
import { adminRoutes, needs } from "../stores/session";
import { withoutCostPrice } from "./productFigures";
import { addExpenses, type Expenses, expenses, linesOf, type Sale, salesOf } from "./sales";
import {
  beforeThat,
  dateOf,
  isWithin,
  type Period,
  pointsOf,
  rounded,
  type Scope,
  scopeOf,
  share,
  trend,
} from "./scope";

/** The store's sales in a period, compared with the one before. */
export const dashboardRoutes = adminRoutes();

const mayRead = needs("backoffice_dashboard");

dashboardRoutes.get("/dashboard/overview.json", mayRead, ({ var: { store }, req, json }) => {
  const scope = scopeOf(req.query());
  const before = beforeThat(scope);
  const sales = salesOf(store, scope);
  const sold = sales.filter(({ outcome, closed }) => outcome === "delivered" && isWithin(scope, closed));
  // The set counts a variant once, however many delivered orders contain it, because
  // withoutCostPrice counts each id it is given.
  const ids = new Set(sold.flatMap(({ order }) => order.order_lines.map(({ variant_id }) => variant_id)));
  return json({
    channels: channelsOf(store, scope),
    transactions: transactionsOf(store, sales, scope),
    totals: totalsOf(sales, scope),
    products: { cost_price_count: withoutCostPrice(store, [...ids]) },
    has_data: sales.length > 0,
    previous_from: dateOf(before.from),
    previous_to: dateOf(before.to),
  });
});

dashboardRoutes.get("/dashboard/dynamic.json", mayRead, ({ var: { store }, req, json }) => {
  const scope = scopeOf(req.query());
  // The totals below are those of the previous period, so their trends compare it with the period
  // before that one.
  const before = beforeThat(scope);
  const sales = salesOf(store, scope);
  return json({
    charts: chartsOf(sales, scope),
    previous_totals: totalsOf(sales, before),
    previous_from: dateOf(before.from),
    previous_to: dateOf(before.to),
  });
});

/** Each channel's share of all sales, regardless of the filter by channel. */
function channelsOf(store: Store, scope: Scope) {
  // The scheme filter stays in force; only the channel is widened, so that the percentages have
  // all channels as their base.
  const sales = salesOf(store, { ...scope, channelId: null });
  const sumsIn = (period: Period) => {
    const sums = new Map<number, number>();
    for (const { order, ordered } of sales) {
      const id = order.sales_channel_id;
      // Sums go by the day of the order and its full price, so open, returned and cancelled orders
      // count here too.
      if (isWithin(period, ordered)) sums.set(id, (sums.get(id) ?? 0) + order.total_price);
    }
    return sums;
  };
  const now = sumsIn(scope);
  const before = sumsIn(beforeThat(scope));
  const all = [...now.values()].reduce((sum, value) => sum + value, 0);
  // Going through the dictionary rather than the sums keeps channels without sales in the answer,
  // with 0 per cent. A channel that sold now but not before gets a trend of 100.
  return salesChannels.all(store).map(({ id, title }) => ({
    sales_channel_id: id,
    title,
    percent: rounded(share(now.get(id) ?? 0, all), 1),
    trend: trend(now.get(id) ?? 0, before.get(id) ?? 0),
  }));
}

/**
 * Both periods are computed from the same sales by flowsOf, since trends need unrounded flows of
 * each.
 */
function transactionsOf(store: Store, sales: Sale[], scope: Scope) {
  const now = flowsOf(store, sales, scope);
  const before = flowsOf(store, sales, beforeThat(scope));
  // Percentages take total_sale as their base. With sales of 1000 and costs of 700, costs show 70
  // and profit 30. Without sales share gives 0 instead of dividing by zero. The profit amount is
  // the difference from the previous period in money, not in per cent.
  return {
    ...withTrends(now, before),
    total_profit_amount: rounded(now.total_profit - before.total_profit),
    total_sales_percent: now.total_sale ? 100 : 0,
    total_main_with_additional_costs_percent: share(now.total_main_with_additional_costs, now.total_sale),
    total_additional_costs_percent: share(now.total_additional_costs, now.total_sale),
    total_profit_percent: share(now.total_profit, now.total_sale),
  };
}

function flowsOf(store: Store, sales: Sale[], period: Period) {
  // A new record for each call, because addExpenses changes the one it is given.
  const spent = Object.fromEntries(expenses.map((name) => [name, 0])) as Expenses;
  let price = 0;
  let compensation = 0;
  for (const { order, outcome, closed } of sales) {
    // Open orders have neither outcome nor closing day, so they bring no income or expenses yet.
    if (!outcome || !isWithin(period, closed)) continue;
    // An order with an items_price of 0 adds nothing, in line with linesOf, which then gives its
    // lines a share of 0.
    if (outcome === "delivered") price += order.items_price ? order.total_price : 0;
    // Marketplaces compensate for goods that are lost on their way back.
    if (outcome === "returned" && order.external_service && order.id % 20 === 0) compensation += order.total_price / 2;
    // This runs for returned and cancelled orders as well: delivery, promotion or penalties may be
    // due without a sale.
    for (const line of linesOf(store, order, outcome)) addExpenses(spent, line);
  }
  // The two delivery expenses leave the answer as single entries and return as their sum,
  // logistic. They remain in spent, so the costs on the next line still include them.
  const { delivery, reverse_delivery, ...flows } = spent;
  const costs = expenses.reduce((sum, name) => sum + spent[name], 0);
  return {
    price,
    compensation,
    ...flows,
    logistic: delivery + reverse_delivery,
    unknown: 0,
    total_sale: price + compensation,
    total_additional_costs: costs - spent.cost_price,
    total_main_with_additional_costs: costs,
    total_profit: price + compensation - costs,
  };
}

const measures = ["price", "count", "quantity"] as const;
/**
 * Prefixes of the indicator names. The empty one stands for all placed orders; the others are an
 * outcome with an underscore, which indicatorsOf relies on when it builds a key.
 */
const outcomes = ["", "delivered_", "returned_", "cancelled_"] as const;

/**
 * The purchase_ names are not among the outcomes because they are shares computed at the end, not
 * sums.
 */
type Indicators = Record<`${(typeof outcomes)[number] | "purchase_"}${(typeof measures)[number]}`, number>;

/** Orders count on the day when they were placed; deliveries, returns and cancellations on their own days. */
function indicatorsOf(sales: Sale[], period: Period): Indicators {
  // Each sum must start at 0, since adding to a missing key would give NaN.
  const sums = Object.fromEntries(
    outcomes.flatMap((outcome) => measures.map((measure) => [outcome + measure, 0])),
  ) as Indicators;
  const add = ({ order }: Sale, outcome: (typeof outcomes)[number]) => {
    sums[`${outcome}price`] += order.total_price;
    sums[`${outcome}count`] += 1;
    for (const { quantity } of order.order_lines) sums[`${outcome}quantity`] += quantity;
  };
  // One sale can count twice, or in two different periods. An order placed on day 100 and
  // delivered on day 106 adds only to the delivered_ sums of a period from 101 to 107.
  for (const sale of sales) {
    if (isWithin(period, sale.ordered)) add(sale, "");
    if (sale.outcome && isWithin(period, sale.closed)) add(sale, `${sale.outcome}_`);
  }
  // Share of what was delivered among all that was closed: 8 delivered, 1 returned and 1 cancelled
  // give 80. Open orders are left out, and with nothing closed the share is 0.
  for (const measure of measures) {
    const delivered = sums[`delivered_${measure}`];
    const closed = delivered + sums[`returned_${measure}`] + sums[`cancelled_${measure}`];
    sums[`purchase_${measure}`] = share(delivered, closed);
  }
  return sums;
}

function totalsOf(sales: Sale[], period: Period) {
  // The suffix is added before withTrends, so the names become price_total and price_total_trend.
  const named = (indicators: Indicators) =>
    Object.fromEntries(Object.entries(indicators).map(([name, value]) => [`${name}_total`, value]));
  return withTrends(named(indicatorsOf(sales, period)), named(indicatorsOf(sales, beforeThat(period))));
}

function chartsOf(sales: Sale[], scope: Scope) {
  const points = pointsOf(scope, scope.byMonth);
  // The charts need as many points for the previous period as for the current one.
  const earlier = pointsOf(beforeThat(scope), scope.byMonth).slice(-points.length);
  // Periods of equal length can touch different numbers of months. 31 January to 1 February gives
  // two monthly points, but the two days before give one, so one point is missing.
  const missing = points.length - earlier.length;
  // A point is itself a period with first and last day, so indicatorsOf can take it directly.
  const current = points.map((point) => ({ date: point.date, values: indicatorsOf(sales, point) }));
  const previous = earlier.map((point) => ({ date: point.date, values: indicatorsOf(sales, point) }));
  const seriesOf = (list: typeof current, name: keyof Indicators) =>
    list.map(({ date, values }) => [date, rounded(values[name])] as const);
  // The call without sales only supplies the indicator names. Zero points dated on the first day
  // of the previous period go in front of its series, so both series have equal length.
  return Object.fromEntries(
    (Object.keys(indicatorsOf([], scope)) as (keyof Indicators)[]).map((name) => [
      name,
      {
        current_period: seriesOf(current, name),
        previous_period: [
          ...points.slice(0, missing).map(() => [dateOf(beforeThat(scope).from), 0] as const),
          ...seriesOf(previous, name),
        ],
      },
    ]),
  );
}

/**
 * The trend is taken from the unrounded values: 120 after 100 gives 120 and a trend of 20. A name
 * that is absent before counts as 0 there.
 */
function withTrends(now: Record<string, number>, before: Record<string, number>) {
  return Object.fromEntries(
    Object.entries(now).flatMap(([name, value]) => [
      [name, rounded(value)],
      [`${name}_trend`, trend(value, before[name] ?? 0)],
    ]),
  );
}
