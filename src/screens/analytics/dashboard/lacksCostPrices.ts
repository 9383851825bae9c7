import type { Dashboard } from "@/data/analytics/dashboard";

/** Without them, the profit is wrong. */
export const lacksCostPrices = ({ has_data, products }: Pick<Dashboard, "has_data" | "products">) =>
  has_data && products.cost_price_count > 0;
