import { ProductAnalyticsSort } from "@/data/filters/productAnalyticsFilter";
import { SortTypes } from "@/data/lists/sortTypes";

/** Leads the product list to those whose cost price is still to be filled in. */
export const withoutCostPriceFirst = {
  abcd_profit: [],
  abc_sales_volumes: [],
  xyz_analysis: [],
  sort_by: ProductAnalyticsSort.COST_PRICE_TOTAL,
  order: SortTypes.ASC,
};
