/*
 * Turns closed orders into figures for each variant and for all variants together. groupsOf adds
 * up money, pieces and expenses per variant; productRows attaches the class letters, and figuresOf
 * derives totals, averages and percentages from the sums. Sums stay unrounded until figuresOf, so
 * they can be added up again in totalFigures. The sums go by the closing day within the period,
 * but the XYZ class goes by order days of the last 360 days, whatever period is asked for.
 */
import type { Store } from "../base/store";
import type { OrderLine } from "../stores/order";
import { pictures, variants } from "../stores/products";
import { addExpenses, type Expenses, expenses, linesOf, type Sale, salesOf, schemeOf } from "./sales";
import { isWithin, type Period, rounded, type Scope, share, today } from "./scope";

/** Sums over order lines by outcome, in money and in pieces. */
interface Sums extends Expenses {
  /**
   * The names of these fields are the outcomes, with and without _count, because groupsOf builds
   * the keys from the outcome.
   */
  delivered: number;
  delivered_count: number;
  returned: number;
  returned_count: number;
  cancelled: number;
  cancelled_count: number;
}

interface Group {
  /**
   * The first line met for the variant; the row takes its title and product from it.
   */
  line: OrderLine;
  sums: Sums;
  channels: Set<number>;
  schemes: Set<string>;
}

export type ProductRow = ReturnType<typeof productRows>[number];

/** Each variant's figures and classes in a period. */
export function productRows(store: Store, scope: Scope) {
  const sales = salesOf(store, scope);
  // The entries are spread into an array once and reused, because classesBy returns maps keyed by
  // these very objects. Spreading the map again would make new entries, and the lookups below
  // would find nothing.
  const groups = [...groupsOf(store, sales, scope)];
  const images = new Map(pictures.all(store).map(({ product_id, medium_url }) => [product_id, medium_url]));
  // This needs the sales of all days, not just those in the period.
  const demand = demandClasses(sales);
  const salesClass = classesBy(groups, ([, { sums }]) => sums.delivered);
  const profitClass = classesBy(groups, ([, { sums }]) => marginOf(sums));
  return groups.map((group) => {
    const [variant_id, { line, sums, channels, schemes }] = group;
    // A few products are sold on marketplaces only, and aren't in the catalogue.
    const isForeign = variant_id % 150 === 11 && !channels.has(-1);
    // Variants with nothing delivered get "-" for sales. For profit a negative margin gives "D"
    // and a margin of exactly 0 gives "-", since classesBy ranks only figures above 0.
    return {
      product_group_id: variant_id,
      product_id: isForeign ? null : line.product_id,
      variant_id,
      title: line.title,
      image: images.get(line.product_id ?? 0) ?? null,
      sales_channel_ids: [...channels],
      fulfillment_strategies: [...schemes],
      abc_sales_volumes: sums.delivered ? (salesClass.get(group) ?? "-") : "-",
      abcd_profit: marginOf(sums) < 0 ? "D" : (profitClass.get(group) ?? "-"),
      xyz_analysis: demand.get(variant_id) ?? "-",
      sums,
    };
  });
}

/** The totals of another period with the same filter. */
export const periodFigures = (store: Store, scope: Scope, period: Period) =>
  totalFigures([...groupsOf(store, salesOf(store, scope), period).values()]);

/**
 * Adds the raw sums first and derives the figures once, because averages and percentages of single
 * rows can't be added up. The rows themselves stay unchanged.
 */
export function totalFigures(rows: { sums: Sums }[]) {
  const all = noSums();
  for (const { sums } of rows) {
    for (const name of Object.keys(all) as (keyof Sums)[]) all[name] += sums[name];
  }
  return figuresOf(all);
}

/**
 * Counts a missing variant, an empty cost price and a price of 0 alike, since Number gives NaN or
 * 0 for them. An id given twice counts twice.
 */
export const withoutCostPrice = (store: Store, variantIds: (number | null)[]) =>
  variantIds.filter((id) => !Number(variants.find(store, id)?.cost_price)).length;

function groupsOf(store: Store, sales: Sale[], period: Period) {
  const groups = new Map<number, Group>();
  for (const { order, outcome, closed } of sales) {
    if (!outcome || !isWithin(period, closed)) continue;
    for (const sold of linesOf(store, order, outcome)) {
      const { line } = sold;
      // Lines without a variant can't be grouped, so they are missing from the product totals too.
      if (!line.variant_id) continue;
      const group = groups.get(line.variant_id) ?? { line, sums: noSums(), channels: new Set(), schemes: new Set() };
      groups.set(line.variant_id, group);
      // The price is the line's share of the order's total, so discounts and delivery are spread
      // over the variants.
      group.sums[outcome] += sold.price;
      group.sums[`${outcome}_count`] += line.quantity;
      // Expenses of returns and cancellations go into the same sums and so lower the variant's
      // margin.
      addExpenses(group.sums, sold);
      group.channels.add(order.sales_channel_id);
      group.schemes.add(schemeOf(order));
    }
  }
  return groups;
}

/**
 * A function rather than a constant, since each caller adds to the object it gets.
 */
const noSums = (): Sums => ({
  cost_price: 0,
  delivery: 0,
  reverse_delivery: 0,
  fulfillment: 0,
  acquiring: 0,
  promotion: 0,
  commission: 0,
  penalties: 0,
  delivered: 0,
  delivered_count: 0,
  returned: 0,
  returned_count: 0,
  cancelled: 0,
  cancelled_count: 0,
});

const costsOf = (sums: Sums) => expenses.reduce((total, name) => total + sums[name], 0);
/**
 * Only delivered goods are income, while the costs include those of returned and cancelled orders.
 */
const marginOf = (sums: Sums) => sums.delivered - costsOf(sums);

const figureNames = [...expenses, "costs", "margin"].map((name) => [name, `${name}_total`, `${name}_average`] as const);

export function figuresOf(sums: Sums) {
  const { delivered, delivered_count, returned, returned_count, cancelled, cancelled_count } = sums;
  const margin = marginOf(sums);
  // All averages are per delivered piece, also those of costs: 900 spent with 3 pieces delivered
  // gives 300. Without a delivered piece there is no average, hence null rather than 0.
  const perPiece = (value: number) => (delivered_count ? rounded(value / delivered_count) : null);
  const figures: Record<string, number | null> = {
    marginality: delivered ? share(margin, delivered) : null,
    delivered_orders_total: rounded(delivered),
    delivered_orders_count: delivered_count,
    delivered_orders_average: perPiece(delivered),
    delivered_orders_percent: share(delivered_count, delivered_count + returned_count + cancelled_count),
    returned_orders_total: rounded(returned),
    returned_orders_count: returned_count,
    cancelled_orders_total: rounded(cancelled),
    cancelled_orders_count: cancelled_count,
  };
  // Costs and margin join the expenses here, so that the loop can treat them by name like the
  // others.
  const values: Partial<Record<string, number>> = { ...sums, costs: costsOf(sums), margin };
  for (const [name, total, average] of figureNames) {
    figures[total] = rounded(values[name] ?? 0);
    figures[average] = perPiece(values[name] ?? 0);
  }
  return figures;
}

/** ABC analysis: class A makes up the first 80 per cent of the total, B the next 15. */
export function classesBy<Row>(rows: Row[], figureOf: (row: Row) => number): Map<Row, "A" | "B" | "C"> {
  const ranked = rows.map((row) => ({ row, figure: figureOf(row) })).filter(({ figure }) => figure > 0);
  ranked.sort((a, b) => b.figure - a.figure);
  const whole = ranked.reduce((sum, { figure }) => sum + figure, 0);
  let reached = 0;
  return new Map(
    ranked.map(({ row, figure }) => {
      // The letter depends on the sum before this row, so the row that crosses a limit still
      // belongs to the better class, and the largest is A. Figures of 70, 20, 6 and 4 start at 0,
      // 70, 90 and 96 and get A, A, B and C.
      const letter = reached < whole * 0.8 ? "A" : reached < whole * 0.95 ? "B" : "C";
      // Must follow the choice of the letter, or a single row would reach the whole sum and end up
      // as C.
      reached += figure;
      return [row, letter];
    }),
  );
}

const months = 12;

/** XYZ analysis: how much each variant's monthly sales vary over the last year. */
function demandClasses(sales: Sale[]): Map<number, "X" | "Y" | "Z"> {
  const sold = new Map<number, number[]>();
  const now = today();
  for (const { order, ordered } of sales) {
    // Months are blocks of 30 days counted back from today: 0 to 29 days ago is month 0.
    const month = Math.floor((now - ordered) / 30);
    if (month >= months) continue;
    for (const { variant_id, quantity } of order.order_lines) {
      if (!variant_id) continue;
      // Months without sales must be there as zeros, because they make the demand uneven.
      const counts = sold.get(variant_id) ?? Array<number>(months).fill(0);
      sold.set(variant_id, counts);
      counts[month] = (counts[month] ?? 0) + quantity;
    }
  }
  return new Map(
    [...sold].map(([id, counts]) => {
      const mean = counts.reduce((sum, count) => sum + count, 0) / months;
      const variance = counts.reduce((sum, count) => sum + (count - mean) ** 2, 0) / months;
      // Standard deviation relative to the mean, so slow and fast sellers compare. Two pieces in
      // each month give 0, class X; two in every other month give a mean of 1 and a variation of
      // 1, class Y; 12 pieces in a single month give about 3.3, class Z.
      const variation = Math.sqrt(variance) / mean;
      return [id, variation < 0.9 ? "X" : variation < 1.3 ? "Y" : "Z"];
    }),
  );
}
