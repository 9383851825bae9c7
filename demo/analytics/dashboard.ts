import type { Store } from "../base/store";
import { salesChannels } from "../stores/dictionaries";
import { variants } from "../stores/products";
import { adminRoutes, needs } from "../stores/session";
import { expenses, linesOf, type Outcome, type Sale, salesIn } from "./sales";
import { beforeThat, datesOf, isWithin, pointOf, rounded, type Scope, scopeOf, share, trend } from "./scope";

/** The whole store's sales in a period, beside those of the period before. */
export const dashboardRoutes = adminRoutes();

const mayRead = needs("backoffice_dashboard");

dashboardRoutes.get("/dashboard/overview.json", mayRead, (context) => {
  const { store } = context.var;
  const scope = scopeOf(context);
  const before = beforeThat(scope);
  const sales = salesIn(store, scope);
  const sold = sales.filter((sale) => isWithin(scope, sale.closed) && sale.outcome === "delivered");
  return context.json({
    channels: channelsOf(store, scope, sales),
    transactions: transactionsOf(store, sales, scope, before),
    totals: withTrends(totalsOf(sales, scope), totalsOf(sales, before)),
    products: { cost_price_count: withoutCostPrice(store, sold) },
    has_data: sales.length > 0,
    previous_from: before.from,
    previous_to: before.to,
  });
});

dashboardRoutes.get("/dashboard/dynamic.json", mayRead, (context) => {
  const scope = scopeOf(context);
  const before = beforeThat(scope);
  const sales = salesIn(context.var.store, scope);
  return context.json({
    charts: chartsOf(sales, scope, before),
    previous_totals: withTrends(totalsOf(sales, before), totalsOf(sales, beforeThat(before))),
    previous_from: before.from,
    previous_to: before.to,
  });
});

function channelsOf(store: Store, { sales_channel_id, ...period }: Scope, sales: Sale[]) {
  const before = beforeThat(period);
  const sum = (scope: Scope, id?: number) =>
    sales.reduce(
      (total, { order, ordered }) =>
        isWithin(scope, ordered) && (id === undefined || order.sales_channel_id === id)
          ? total + order.total_price
          : total,
      0,
    );
  const all = sum(period);
  return salesChannels
    .all(store)
    .filter(({ id }) => !sales_channel_id || id === Number(sales_channel_id))
    .map(({ id, title }) => ({
      sales_channel_id: id,
      title,
      percent: rounded(share(sum(period, id), all), 1),
      trend: trend(sum(period, id), sum(before, id)),
    }))
    .sort((a, b) => b.percent - a.percent);
}

function transactionsOf(store: Store, sales: Sale[], scope: Scope, before: Scope) {
  const now = flowsOf(store, sales, scope);
  const then = flowsOf(store, sales, before);
  return {
    ...withTrends(now, then),
    total_profit_amount: rounded(now.total_profit - then.total_profit),
    total_sales_percent: now.total_sale ? 100 : 0,
    total_main_with_additional_costs_percent: share(now.total_main_with_additional_costs, now.total_sale),
    total_additional_costs_percent: share(now.total_additional_costs, now.total_sale),
    total_profit_percent: share(now.total_profit, now.total_sale),
  };
}

function flowsOf(store: Store, sales: Sale[], scope: Scope) {
  const flows = { price: 0, compensation: 0, ...Object.fromEntries(expenses.map((name) => [name, 0])) } as Flows;
  for (const sale of sales) {
    if (!isWithin(scope, sale.closed)) continue;
    // A marketplace pays for what it lost on the way back.
    if (sale.outcome === "returned" && sale.order.external_service && sale.order.id % 20 === 0) {
      flows.compensation += sale.order.total_price / 2;
    }
    for (const line of linesOf(store, sale)) {
      if (sale.outcome === "delivered") flows.price += line.price;
      for (const name of expenses) flows[name] += line[name];
    }
  }
  const { delivery, reverse_delivery, price, compensation, cost_price, ...others } = flows;
  const additional = delivery + reverse_delivery + Object.values(others).reduce((sum, value) => sum + value, 0);
  return {
    price,
    compensation,
    cost_price,
    ...others,
    logistic: delivery + reverse_delivery,
    unknown: 0,
    total_sale: price + compensation,
    total_additional_costs: additional,
    total_main_with_additional_costs: additional + cost_price,
    total_profit: price + compensation - additional - cost_price,
  };
}

type Flows = Record<"price" | "compensation" | (typeof expenses)[number], number>;

const outcomes: Outcome[] = ["delivered", "returned", "cancelled"];
const measures = {
  price: ({ order }: Sale) => order.total_price,
  count: () => 1,
  quantity: ({ quantity }: Sale) => quantity,
};

/** Of the whole period or one point of a chart. Orders count on the day they were placed, their ends when they came. */
function totalsOf(sales: Sale[], scope: Scope, date?: string): Record<string, number> {
  const counts = (day: string | null) =>
    day !== null && isWithin(scope, day) && (!date || pointOf(scope, day) === date);
  const totals: Record<string, number> = {};
  for (const [measure, measureOf] of Object.entries(measures)) {
    const sum = (wanted: (sale: Sale) => boolean) =>
      rounded(sales.reduce((total, sale) => (wanted(sale) ? total + measureOf(sale) : total), 0));
    totals[`${measure}_total`] = sum(({ ordered }) => counts(ordered));
    const closed = outcomes.map((outcome) => sum((sale) => sale.outcome === outcome && counts(sale.closed)));
    for (const [index, outcome] of outcomes.entries()) totals[`${outcome}_${measure}_total`] = closed[index] ?? 0;
    totals[`purchase_${measure}_total`] = share(
      closed[0] ?? 0,
      closed.reduce((total, value) => total + value, 0),
    );
  }
  return totals;
}

function chartsOf(sales: Sale[], scope: Scope, before: Scope) {
  const dates = datesOf(scope);
  const current = seriesOf(sales, scope);
  const previous = seriesOf(sales, before);
  // Drawn point over point, so both have as many.
  const previousDates = datesOf(before).slice(-dates.length);
  while (previousDates.length < dates.length) previousDates.unshift(before.from);
  return Object.fromEntries(
    Object.keys(totalsOf([], scope)).map((total) => {
      const key = total.replace(/_total$/, "");
      const points = (series: Series, list: string[]) =>
        list.map((date) => [date, series.get(date)?.[total] ?? 0] as const);
      return [key, { current_period: points(current, dates), previous_period: points(previous, previousDates) }];
    }),
  );
}

type Series = Map<string, Record<string, number>>;

function seriesOf(sales: Sale[], scope: Scope): Series {
  const groups = new Map<string, Set<Sale>>(datesOf(scope).map((date) => [date, new Set()]));
  for (const sale of sales) {
    for (const date of [sale.ordered, sale.closed]) {
      if (date && isWithin(scope, date)) groups.get(pointOf(scope, date))?.add(sale);
    }
  }
  return new Map([...groups].map(([date, group]) => [date, totalsOf([...group], scope, date)]));
}

function withTrends<Name extends string>(now: Record<Name, number>, before: Record<Name, number>) {
  return Object.fromEntries(
    (Object.keys(now) as Name[]).flatMap((name) => [
      [name, rounded(now[name])],
      [`${name}_trend`, trend(now[name], before[name])],
    ]),
  );
}

function withoutCostPrice(store: Store, sales: Sale[]) {
  const ids = new Set(sales.flatMap(({ order }) => order.order_lines.map(({ variant_id }) => variant_id)));
  return [...ids].filter((id) => !Number(variants.find(store, id)?.cost_price)).length;
}
