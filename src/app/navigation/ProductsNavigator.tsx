import type { Inner } from "@/core/navigation";
import { redesignColors } from "@/theme/palettes";
import { RouteStack } from "./RouteStack";
import { catalogueRoutes } from "./routes/catalogue";
import { sharedRoutes } from "./routes/shared";

export const productsStack = { ...catalogueRoutes, ...sharedRoutes };

declare module "@/core/navigation" {
  interface Routes {
    ProductsStack: Inner<keyof typeof productsStack> | undefined;
    /** A second catalogue, inside the analytics tab. */
    ProductAnalyticsStack: Inner<keyof typeof productsStack> | undefined;
  }
}

export const ProductsNavigator = () => (
  <RouteStack routes={productsStack} first="Products" background={redesignColors.backgroundCommonColor} />
);
