import type { ProductClasses } from "@/data/catalogue/productClasses";
import type { ProductAnalyticsFilter } from "@/data/filters/productAnalyticsFilter";

/** Changes to the filter that show the products of some classes, in the default order. */
export const ofClasses =
  ({ abcd, abc, xyz }: ProductClasses) =>
  ({ initialState: { sort_by, order } }: { initialState: ProductAnalyticsFilter }) => ({
    sort_by,
    order,
    abcd_profit: abcd ?? [],
    abc_sales_volumes: abc ?? [],
    xyz_analysis: xyz ?? [],
  });
