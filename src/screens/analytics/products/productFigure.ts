import type { ProductFigures, ProductInAnalytics } from "@/data/analytics/productAnalytics";
import type { Column } from "@/kit/figures/ColumnFigures";
import { formatNumber } from "@/texts/format";

type FigureColumn = Exclude<Column<"productAnalytics">, "tags" | "fulfillment_strategies">;

/** Whether the figures are those of a product, not the totals of the list. */
export function isProductInAnalytics(record: ProductFigures): record is ProductInAnalytics {
  return ["variant_id", "fulfillment_strategies", "abc_sales_volumes", "abcd_profit", "xyz_analysis"].every((field) =>
    Object.hasOwn(record, field),
  );
}

/** Null is shown as "-". Some amounts have no unit, since the label of their column names the currency. */
export function formatFigure(column: FigureColumn, value: string | number | null | undefined, currency: string) {
  if (value === null) return "-";
  const number = formatNumber(value, pieces.includes(column) ? 0 : 2);
  if (inPercent.includes(column)) return `${number}\u00A0%`;
  return inMoney.includes(column) ? `${number}\u00A0${currency}` : number;
}

const pieces: FigureColumn[] = ["delivered_orders_count", "returned_orders_count", "cancelled_orders_count"];
const inPercent: FigureColumn[] = ["marginality", "delivered_orders_percent"];
const inMoney: FigureColumn[] = [
  "costs",
  "cost_price",
  "delivered_orders_average",
  "margin",
  "delivery",
  "promotion",
  "commission",
  "penalties",
];
