import { adminRoutes } from "../stores/session";
import { campaignRoutes } from "./campaigns";
import { dashboardRoutes } from "./dashboard";
import { deficitRoutes } from "./deficit";
import { productRoutes } from "./products";

/** Figures are worked out of the store's orders whenever they are asked for. */
export const analyticsRoutes = adminRoutes()
  .route("/mobile/analytics", dashboardRoutes)
  .route("/mobile/analytics", productRoutes)
  .route("/mobile/analytics", campaignRoutes)
  .route("/mobile/analytics", deficitRoutes);
