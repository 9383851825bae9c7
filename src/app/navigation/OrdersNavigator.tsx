import type { Inner } from "@/core/navigation";
import { redesignColors } from "@/theme/palettes";
import { RouteStack } from "./RouteStack";
import { RouteTabs } from "./RouteTabs";
import { productsInOrderRoutes } from "./routes/catalogue";
import { clientRoutes, clientTabs } from "./routes/clients";
import { orderRoutes, orderTabs } from "./routes/orders";
import { sharedRoutes } from "./routes/shared";
import { supplyRoutes, supplyTabs } from "./routes/supplies";

const tabs = { ...orderTabs, ...clientTabs, ...supplyTabs };

export const ordersStack = {
  OrdersTabNavigator: { getComponent: () => OrdersTabNavigator, topTabs: tabs },
  ...orderRoutes,
  ...clientRoutes,
  ...supplyRoutes,
  ...productsInOrderRoutes,
  ...sharedRoutes,
};

declare module "@/core/navigation" {
  interface Routes {
    OrdersTabNavigator: Inner<keyof typeof tabs> | undefined;
    OrdersStack: Inner<keyof typeof ordersStack> | undefined;
  }
}

const OrdersTabNavigator = () => <RouteTabs tabs={tabs} />;

export const OrdersNavigator = () => (
  <RouteStack routes={ordersStack} first="OrdersTabNavigator" background={redesignColors.backgroundCommonColor} />
);
