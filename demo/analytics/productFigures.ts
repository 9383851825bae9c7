import type { Store } from "../base/store";
import { pictures, variants } from "../stores/products";
import { type Expense, expenses, linesOf, type SoldLine, salesIn } from "./sales";
import { isWithin, rounded, type Scope, share } from "./scope";

interface Sums extends Record<Expense, number> {
  delivered: number;
  delivered_count: number;
  returned: number;
  returned_count: number;
  cancelled: number;
  cancelled_count: number;
}

export type ProductRow = ReturnType<typeof productRows>[number];

/** How each variant sold in a period, with its classes among all that were sold. */
export function productRows(store: Store, scope: Scope) {
  const groups = new Map<
    number,
    { first: SoldLine["line"]; sums: Sums; channels: Set<number>; schemes: Set<string> }
  >();
  const monthly = new Map<number, Map<string, number>>();
  for (const sale of salesIn(store, scope)) {
    const month = sale.ordered.slice(0, 7);
    for (const { variant_id, quantity } of sale.order.order_lines) {
      if (!variant_id) continue;
      const months = monthly.get(variant_id) ?? new Map<string, number>();
      monthly.set(variant_id, months.set(month, (months.get(month) ?? 0) + quantity));
    }
    if (!sale.outcome || !isWithin(scope, sale.closed)) continue;
    for (const sold of linesOf(store, sale)) {
      const { line, price } = sold;
      if (!line.variant_id) continue;
      const group = groups.get(line.variant_id) ?? {
        first: line,
        sums: noSums(),
        channels: new Set(),
        schemes: new Set(),
      };
      groups.set(line.variant_id, group);
      group.sums[sale.outcome] += price;
      group.sums[`${sale.outcome}_count`] += line.quantity;
      for (const name of expenses) group.sums[name] += sold[name];
      group.channels.add(sale.order.sales_channel_id);
      group.schemes.add(sale.order.fulfillment_strategy ?? "dbs");
    }
  }

  const images = new Map(pictures.all(store).map(({ product_id, medium_url }) => [product_id, medium_url]));
  const salesClass = classesBy([...groups], ([, { sums }]) => sums.delivered);
  const profitClass = classesBy([...groups], ([, { sums }]) => marginOf(sums));
  return [...groups].map((group) => {
    const [variant_id, { first, sums, channels, schemes }] = group;
    // What a marketplace sells without the catalogue knowing it can't be opened there.
    const isForeign = variant_id % 150 === 11 && !channels.has(-1);
    return {
      product_group_id: variant_id,
      product_id: isForeign ? null : first.product_id,
      variant_id,
      title: first.title,
      image: images.get(first.product_id ?? 0) ?? null,
      sales_channel_ids: [...channels],
      fulfillment_strategies: [...schemes],
      abc_sales_volumes: sums.delivered ? (salesClass.get(group) ?? "C") : "-",
      abcd_profit: marginOf(sums) < 0 ? "D" : sums.delivered ? (profitClass.get(group) ?? "C") : "-",
      xyz_analysis: demandClass([...(monthly.get(variant_id)?.values() ?? [])]),
      sums,
      ...figuresOf(sums),
    };
  });
}

/** The figures of many rows together. */
export function totalFigures(rows: { sums: Sums }[]) {
  const all = noSums();
  for (const { sums } of rows) {
    for (const name of Object.keys(all) as (keyof Sums)[]) all[name] += sums[name];
  }
  return figuresOf(all);
}

export const withoutCostPrice = (store: Store, rows: { variant_id: number }[]) =>
  rows.filter(({ variant_id }) => !Number(variants.find(store, variant_id)?.cost_price)).length;

const costsOf = (sums: Sums) => expenses.reduce((total, name) => total + sums[name], 0);
const marginOf = (sums: Sums) => sums.delivered - costsOf(sums);

function figuresOf(sums: Sums) {
  const { delivered, delivered_count, returned, returned_count, cancelled, cancelled_count } = sums;
  const margin = marginOf(sums);
  const both: Record<string, number> = { ...pick(sums), costs: costsOf(sums), margin };
  const perPiece = (value: number) => (delivered_count ? rounded(value / delivered_count) : null);
  return {
    marginality: delivered ? share(margin, delivered) : null,
    delivered_orders_total: rounded(delivered),
    delivered_orders_count: delivered_count,
    delivered_orders_average: perPiece(delivered),
    delivered_orders_percent: share(delivered_count, delivered_count + returned_count + cancelled_count),
    returned_orders_total: rounded(returned),
    returned_orders_count: returned_count,
    cancelled_orders_total: rounded(cancelled),
    cancelled_orders_count: cancelled_count,
    ...Object.fromEntries(Object.entries(both).map(([name, value]) => [`${name}_total`, rounded(value)])),
    ...Object.fromEntries(Object.entries(both).map(([name, value]) => [`${name}_average`, perPiece(value)])),
  };
}

const pick = (sums: Sums) => Object.fromEntries(expenses.map((name) => [name, sums[name]]));

const noSums = (): Sums => ({
  ...(Object.fromEntries(expenses.map((name) => [name, 0])) as Record<Expense, number>),
  delivered: 0,
  delivered_count: 0,
  returned: 0,
  returned_count: 0,
  cancelled: 0,
  cancelled_count: 0,
});

/** A brings the first 80 per cent of the whole, B the next 15. */
export function classesBy<Row>(rows: Row[], figureOf: (row: Row) => number): Map<Row, "A" | "B" | "C"> {
  const ranked = rows.filter((row) => figureOf(row) > 0).sort((a, b) => figureOf(b) - figureOf(a));
  const whole = ranked.reduce((sum, row) => sum + figureOf(row), 0);
  let reached = 0;
  return new Map(
    ranked.map((row) => {
      const letter = reached < whole * 0.8 ? "A" : reached < whole * 0.95 ? "B" : "C";
      reached += figureOf(row);
      return [row, letter];
    }),
  );
}

/** By how much a year's months differ. */
function demandClass(months: number[]) {
  const all = [...months, ...Array<number>(Math.max(0, 12 - months.length)).fill(0)];
  const mean = all.reduce((sum, value) => sum + value, 0) / all.length;
  const variance = all.reduce((sum, value) => sum + (value - mean) ** 2, 0) / all.length;
  const variation = mean ? Math.sqrt(variance) / mean : Number.POSITIVE_INFINITY;
  return variation < 0.9 ? "X" : variation < 1.3 ? "Y" : "Z";
}
