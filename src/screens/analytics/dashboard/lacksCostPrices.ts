import type { Dashboard } from "@/data/analytics/dashboard";

/** Whether sold products have no cost price, which makes the profit wrong. */
export const lacksCostPrices = ({ has_data, products }: Pick<Dashboard, "has_data" | "products">) =>
  has_data && products.cost_price_count > 0;
