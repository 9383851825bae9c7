import { WebViewBoScreen } from "@/kit/screens/WebViewBoScreen";
import { strings } from "@/texts/strings";
import { PlainScreen } from "./PlainScreen";
import { Tabs, tab, topTabs } from "./topTabs";

export function AnalyticsTabNavigator() {
  return (
    <Tabs.Navigator initialRouteName="Dashboard" {...topTabs}>
      <Tabs.Screen name="Dashboard" getComponent={() => PlainScreen} options={tab(strings.dashboard.tabName)} />
      <Tabs.Screen name="ProductAnalyticsOverview" getComponent={() => PlainScreen} options={tab(strings.products)} />
      <Tabs.Screen name="AdvertsOverview" getComponent={() => PlainScreen} options={tab(strings.adverts.tabName)} />
      <Tabs.Screen
        name="DeficitProducts"
        getComponent={() => PlainScreen}
        options={tab(strings.deficitProducts.tabName)}
      />
      <Tabs.Screen
        name="Traffic"
        getComponent={() => WebViewBoScreen}
        options={tab(strings.traffic)}
        initialParams={{ path: "/admin2/order_sources", withHeaderShadow: true }}
      />
    </Tabs.Navigator>
  );
}
