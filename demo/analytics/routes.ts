import { adminRoutes } from "../stores/session";
import { campaignRoutes } from "./campaigns";
import { dashboardRoutes } from "./dashboard";
import { deficitRoutes } from "./deficit";
import { productRoutes } from "./products";

/** All figures are calculated from the store's orders on each request. */
export const analyticsRoutes = adminRoutes()
  .route("/mobile/analytics", dashboardRoutes)
  .route("/mobile/analytics", productRoutes)
  .route("/mobile/analytics", campaignRoutes)
  .route("/mobile/analytics", deficitRoutes);
