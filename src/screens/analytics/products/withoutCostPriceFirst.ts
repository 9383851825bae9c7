import { ProductAnalyticsSort } from "@/data/filters/productAnalyticsFilter";
import { SortTypes } from "@/data/lists/sortTypes";

/** Changes to the filter that show products without a cost price first. */
export const withoutCostPriceFirst = {
  abcd_profit: [],
  abc_sales_volumes: [],
  xyz_analysis: [],
  sort_by: ProductAnalyticsSort.COST_PRICE_TOTAL,
  order: SortTypes.ASC,
};
