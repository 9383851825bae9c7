import { OrdersScreen } from "@/screens/orders/OrdersScreen";
import { strings } from "@/texts/strings";
import { PlainScreen } from "./PlainScreen";
import { Tabs, tab, topTabs } from "./topTabs";

export function OrdersTabNavigator() {
  return (
    <Tabs.Navigator initialRouteName="Orders" {...topTabs}>
      <Tabs.Screen name="Orders" getComponent={() => OrdersScreen} options={tab(strings.orders)} />
      <Tabs.Screen name="Tasks" getComponent={() => PlainScreen} options={tab(strings.tasks)} />
      <Tabs.Screen name="Clients" getComponent={() => PlainScreen} options={tab(strings.clients)} initialParams={{}} />
      <Tabs.Screen name="Supplies" getComponent={() => PlainScreen} options={tab(strings.supplies.title)} />
    </Tabs.Navigator>
  );
}
