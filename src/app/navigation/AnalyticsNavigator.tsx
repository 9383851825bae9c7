import type { Inner } from "@/core/navigation";
import { redesignColors } from "@/theme/palettes";
import { ProductsNavigator } from "./ProductsNavigator";
import { RouteStack } from "./RouteStack";
import { RouteTabs } from "./RouteTabs";
import { analyticsRoutes, analyticsTabs } from "./routes/analytics";
import { sharedRoutes } from "./routes/shared";

export const analyticsStack = {
  AnalyticsTab: { getComponent: () => AnalyticsTabNavigator, topTabs: analyticsTabs },
  ProductAnalyticsStack: { getComponent: () => ProductsNavigator },
  ...analyticsRoutes,
  ...sharedRoutes,
};

declare module "@/core/navigation" {
  interface Routes {
    AnalyticsTab: Inner<keyof typeof analyticsTabs> | undefined;
    AnalyticsStack: Inner<keyof typeof analyticsStack> | undefined;
  }
}

const AnalyticsTabNavigator = () => <RouteTabs tabs={analyticsTabs} />;

export const AnalyticsNavigator = () => (
  <RouteStack routes={analyticsStack} first="AnalyticsTab" background={redesignColors.backgroundCommonColor} />
);
