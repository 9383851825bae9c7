import type { ProductClasses } from "@/data/catalogue/productClasses";
import type { ProductAnalyticsFilter } from "@/data/filters/productAnalyticsFilter";

/** Narrows the product list to some classes, in its usual order. */
export const ofClasses =
  ({ abcd, abc, xyz }: ProductClasses) =>
  ({ initialState: { sort_by, order } }: { initialState: ProductAnalyticsFilter }) => ({
    sort_by,
    order,
    abcd_profit: abcd ?? [],
    abc_sales_volumes: abc ?? [],
    xyz_analysis: xyz ?? [],
  });
