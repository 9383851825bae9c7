/*
 * Serves product analytics: a summary with trends, a list with its totals and CSV report, and
 * counts for attention zones. Rows come from productRows with raw sums, which shownIn turns into
 * figures for output. The list, its totals and the report share chosen, so they agree on filter,
 * search and order. Nothing is stored between requests.
 */
import type { Context } from "hono";
import { found, listIn, pageOf, sorted } from "../base/paging";
import type { Store } from "../base/store";
import { adminRoutes, needs, type StoreEnv } from "../stores/session";
import { csvReport } from "./csvReport";
import {
  figuresOf,
  type ProductRow,
  periodFigures,
  productRows,
  totalFigures,
  withoutCostPrice,
} from "./productFigures";
import { beforeThat, scopeOf, trend } from "./scope";

/** Product analytics. */
export const productRoutes = adminRoutes();

// Hono runs handlers in the order of registration, so the permission checks must stand before the
// routes. This pattern doesn't cover /products.json, which needs its own line.
productRoutes.use("/products/*", needs("backoffice_dashboard"));
productRoutes.use("/products.json", needs("backoffice_dashboard"));

productRoutes.get("/products.json", ({ var: { store }, req, json }) => {
  const scope = scopeOf(req.query());
  const rows = productRows(store, scope);
  const now = statisticsOf(totalFigures(rows));
  // The previous period needs only totals, so no rows or classes are built for it.
  const before = statisticsOf(periodFigures(store, scope, beforeThat(scope)));
  return json({
    count_statistics: {
      count_total: rows.length,
      count_sales_total: rows.filter(({ sums }) => sums.delivered_count).length,
    },
    statistics: now,
    trends: {
      sales: trend(now.sales, before.sales),
      costs: trend(now.costs, before.costs),
      profit: trend(now.profit, before.profit),
    },
    total: rows.length,
    price_statistics_with_filters: withoutCostPrice(store, idsOf(rows)),
    has_products_analytics_data: rows.length > 0,
  });
});

// The page is cut before the rows are turned into output, and the report below takes all matching
// rows instead.
productRoutes.get("/products/list.json", (context) =>
  context.json(pageOf(context, chosen(context)).map(shownIn(context))),
);

// Totals cover all matching rows, not just the page on display.
productRoutes.get("/products/list/totals.json", (context) => {
  const rows = chosen(context);
  return context.json({
    price_statistics_with_filters: withoutCostPrice(context.var.store, idsOf(rows)),
    totals: totalFigures(rows),
  });
});

productRoutes.get("/products/list/csv_report.json", (context) =>
  context.json(csvReport(context.var.store, "products", chosen(context).map(shownIn(context)))),
);

productRoutes.post("/products/attention_zones.json", async ({ var: { store }, req, json }) => {
  // The body holds the period and filter fields beside the zones, and scopeOf reads them as it
  // reads a query. The rows are built once and serve all zones.
  const { attention_zones, ...filter }: { attention_zones: Zone[] } = await req.json();
  const rows = productRows(store, scopeOf(filter));
  return json(attention_zones.map((zone) => ({ id: zone.id, count: rows.filter(isIn(zone)).length })));
});

/**
 * The order of the spreads matters: costPriceOf comes last to replace the cost price figures that
 * figuresOf has set.
 */
const shownIn =
  ({ var: { store } }: Context<StoreEnv>) =>
  ({ sums, ...row }: ProductRow) => ({ ...row, ...figuresOf(sums), ...costPriceOf(store, row.variant_id, sums) });

/** 0 if no cost price was entered, null if there is one but no piece was sold. */
function costPriceOf(store: Store, variantId: number, { cost_price }: ProductRow["sums"]) {
  // With a single id the count is 0 or 1 and serves as a yes or no.
  if (withoutCostPrice(store, [variantId])) return { cost_price_total: 0, cost_price_average: 0 };
  // The total would otherwise show 0, as if no price had been entered. The average is already null
  // when no piece was delivered.
  return cost_price ? {} : { cost_price_total: null };
}
const idsOf = (rows: ProductRow[]) => rows.map(({ variant_id }) => variant_id);

/**
 * Letters wanted for each of the three classes; a row must match all lists that have letters.
 */
interface Zone {
  id?: string;
  abc?: string[] | null;
  abcd?: string[] | null;
  xyz?: string[] | null;
}

/** The rows for the filter or search in the query, sorted. */
function chosen(context: Context<StoreEnv>) {
  const { search, sort_by = "delivered_orders_total", order = "desc" } = context.req.query();
  const zone = {
    abc: listIn(context, "abc_sales_volumes"),
    abcd: listIn(context, "abcd_profit"),
    xyz: listIn(context, "xyz_analysis"),
  };
  // Filtering and search follow productRows, so the letters still rank a product among all
  // products of the scope, not among the matches.
  const rows = productRows(context.var.store, scopeOf(context.req.query())).filter(isIn(zone));
  const matching = found(rows, search, ({ title }) => [title]);
  // Rows without a value go to the end in both directions: below all numbers when descending,
  // above them otherwise.
  const last = order === "desc" ? Number.NEGATIVE_INFINITY : Number.POSITIVE_INFINITY;
  const figures = shownIn(context);
  // The sort key is taken from the output figures, so any shown field can be sorted by, and it is
  // computed once per row rather than in each comparison.
  const keyed = matching.map((row) => ({ row, key: (figures(row) as Record<string, unknown>)[sort_by] ?? last }));
  return sorted(keyed, "key", order).map(({ row }) => row);
}

/** A class without chosen letters matches all products. */
const isIn =
  ({ abc, abcd, xyz }: Zone) =>
  (row: ProductRow) =>
    (!abc?.length || abc.includes(row.abc_sales_volumes)) &&
    (!abcd?.length || abcd.includes(row.abcd_profit)) &&
    (!xyz?.length || xyz.includes(row.xyz_analysis));

/**
 * Gives the summary and its trends plain numbers, since the figures are typed as possibly null.
 */
const statisticsOf = (figures: ReturnType<typeof totalFigures>) => ({
  sales: figures.delivered_orders_total ?? 0,
  costs: figures.costs_total ?? 0,
  profit: figures.margin_total ?? 0,
});
