import type { Inner } from "@/core/navigation";
import { redesignColors } from "@/theme/palettes";
import { noHeader } from "./options";
import { ProductsNavigator } from "./ProductsNavigator";
import { RouteStack } from "./RouteStack";
import { analyticsRoutes, analyticsTabs } from "./routes/analytics";
import { sharedRoutes } from "./routes/shared";
import { RouteTabs } from "./topTabs";

export const analyticsStack = {
  AnalyticsTab: { getComponent: () => AnalyticsTabNavigator, options: noHeader },
  ProductAnalyticsStack: { getComponent: () => ProductsNavigator, options: noHeader },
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
