import type { Context } from "hono";
import { found, listIn, pageOf, sorted } from "../base/paging";
import { adminRoutes, needs, type StoreEnv } from "../stores/session";
import { csvReport } from "./csvReport";
import { type ProductRow, productRows, totalFigures, withoutCostPrice } from "./productFigures";
import { beforeThat, type Scope, scopeOf, trend } from "./scope";

/** How each product sold. */
export const productRoutes = adminRoutes();

productRoutes.use("/products/*", needs("backoffice_dashboard"));
productRoutes.use("/products.json", needs("backoffice_dashboard"));

productRoutes.get("/products.json", (context) => {
  const { store } = context.var;
  const scope = scopeOf(context);
  const rows = productRows(store, scope);
  const now = statisticsOf(rows);
  const before = statisticsOf(productRows(store, beforeThat(scope)));
  return context.json({
    count_statistics: {
      count_total: rows.length,
      count_sales_total: rows.filter((row) => row.delivered_orders_count > 0).length,
    },
    statistics: now,
    trends: {
      sales: trend(now.sales, before.sales),
      costs: trend(now.costs, before.costs),
      profit: trend(now.profit, before.profit),
    },
    total: rows.length,
    price_statistics_with_filters: withoutCostPrice(store, rows),
    has_products_analytics_data: rows.length > 0,
  });
});

productRoutes.get("/products/list.json", (context) =>
  context.json(pageOf(context, chosen(context)).map(({ sums: _, ...row }) => row)),
);

productRoutes.get("/products/list/totals.json", (context) => {
  const rows = chosen(context);
  return context.json({
    price_statistics_with_filters: withoutCostPrice(context.var.store, rows),
    totals: totalFigures(rows),
  });
});

productRoutes.get("/products/list/csv_report.json", (context) => {
  const rows = chosen(context);
  const [{ sums: _, ...first } = { sums: null }] = rows;
  return context.json(csvReport(context.var.store, "products", Object.keys(first) as (keyof ProductRow)[], rows));
});

productRoutes.post("/products/attention_zones.json", async ({ var: { store }, req, json }) => {
  const { attention_zones, ...scope }: Scope & { attention_zones: Zone[] } = await req.json();
  const rows = productRows(store, scope);
  return json(attention_zones.map((zone) => ({ id: zone.id, count: rows.filter(isIn(zone)).length })));
});

interface Zone {
  id?: string;
  abc?: string[] | null;
  abcd?: string[] | null;
  xyz?: string[] | null;
}

/** The rows that the filter or the search lets through, in order. */
function chosen(context: Context<StoreEnv>) {
  const { search, sort_by = "delivered_orders_total", order = "desc" } = context.req.query();
  const zone = {
    abc: listIn(context, "abc_sales_volumes"),
    abcd: listIn(context, "abcd_profit"),
    xyz: listIn(context, "xyz_analysis"),
  };
  const rows = productRows(context.var.store, scopeOf(context)).filter(isIn(zone));
  const matching = found(rows, search, ({ title }) => [title]);
  return sorted(matching, sort_by as keyof ProductRow, order);
}

/** No letters of a class let all through. */
const isIn =
  ({ abc, abcd, xyz }: Zone) =>
  (row: ProductRow) =>
    (!abc?.length || abc.includes(row.abc_sales_volumes)) &&
    (!abcd?.length || abcd.includes(row.abcd_profit)) &&
    (!xyz?.length || xyz.includes(row.xyz_analysis));

function statisticsOf(rows: ProductRow[]) {
  const { delivered_orders_total: sales, ...totals } = totalFigures(rows);
  const { costs_total: costs = 0, margin_total: profit = 0 } = totals as Record<string, number>;
  return { sales, costs, profit };
}
