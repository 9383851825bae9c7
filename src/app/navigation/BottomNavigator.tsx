import { useEffect } from "react";
import { knowRoutes, type ScreenProps } from "@/core/navigation";
import { strings } from "@/texts/strings";
import { AnalyticsNavigator, analyticsStack } from "./AnalyticsNavigator";
import { BottomBar } from "./BottomBar";
import { HomeNavigator, homeStack } from "./HomeNavigator";
import { MessagesNavigator, messagesStack } from "./MessagesNavigator";
import { Screen, TabNavigator } from "./navigators";
import { OrdersNavigator, ordersStack } from "./OrdersNavigator";
import { ProductsNavigator, productsStack } from "./ProductsNavigator";

const routesOfTabs = () => ({
  HomeStack: homeStack,
  OrdersStack: ordersStack,
  ProductsStack: productsStack,
  AnalyticsStack: analyticsStack,
  MessagesStack: messagesStack,
});
knowRoutes(routesOfTabs);

declare module "@/core/navigation" {
  interface Routes {
    BottomNavigation: UncoverParams | undefined;
  }
}

/** The signed-in app: a stack for each area. */
export function BottomNavigator({ route }: ScreenProps<"BottomNavigation">) {
  const onUncovered = route.params?.onUncovered;
  useEffect(() => onUncovered?.(), [onUncovered]);

  return (
    <TabNavigator
      initialRouteName="OrdersStack"
      backBehavior="initialRoute"
      bar={(given) => <BottomBar {...given} />}
      isBarBelow
    >
      <Screen name="HomeStack" getComponent={() => HomeNavigator} options={{ title: strings.home }} />
      <Screen name="OrdersStack" getComponent={() => OrdersNavigator} options={{ title: strings.orders }} />
      <Screen name="ProductsStack" getComponent={() => ProductsNavigator} options={{ title: strings.products }} />
      <Screen name="AnalyticsStack" getComponent={() => AnalyticsNavigator} options={{ title: strings.analytics }} />
      <Screen name="MessagesStack" getComponent={() => MessagesNavigator} options={{ title: strings.dialogs }} />
    </TabNavigator>
  );
}
