import { type BottomTabNavigationOptions, createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { useWindowDimensions } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { type Inner, knowRoutes } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { unreadCountSelector } from "@/data/account/notifications";
import type { TarveloIconName } from "@/kit/basics/TarveloIcon";
import { TabBarLabel } from "@/kit/header/TabBarLabel";
import { NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { baseColors, redesignColors } from "@/theme/palettes";
import { BOTTOM_TAB_HEIGHT } from "@/theme/sizes";
import { AnalyticsNavigator, analyticsStack } from "./AnalyticsNavigator";
import { HomeNavigator, homeStack } from "./HomeNavigator";
import { MessagesNavigator, messagesStack } from "./MessagesNavigator";
import { OrdersNavigator, ordersStack } from "./OrdersNavigator";
import { ProductsNavigator, productsStack } from "./ProductsNavigator";
import { frameScreen } from "./ScreenFrame";
import { hasUnreadMessages } from "./unread";

const Tabs = createBottomTabNavigator();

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
    BottomNavigation: Inner<keyof ReturnType<typeof routesOfTabs>> | undefined;
  }
}

/** The signed-in app: a stack for each area. */
export function BottomNavigator() {
  const { bottom } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const hasMessages = useTypeSelector(hasUnreadMessages);
  const hasNotices = useTypeSelector((state) => unreadCountSelector(state) > 0);
  return (
    <Tabs.Navigator
      initialRouteName="OrdersStack"
      backBehavior="initialRoute"
      screenLayout={frameScreen}
      screenOptions={{
        headerShown: false,
        tabBarHideOnKeyboard: true,
        tabBarActiveTintColor: baseColors.white,
        tabBarInactiveTintColor: baseColors.gray_2,
        tabBarButton: ({ href: _, ref: __, ...button }) => <NativeTouchable {...button} />,
        tabBarItemStyle: { padding: 0 },
        tabBarStyle: {
          height: BOTTOM_TAB_HEIGHT + bottom,
          backgroundColor: baseColors.dark_blue,
          paddingHorizontal: width < 360 ? 0 : 8,
        },
      }}
    >
      <Tabs.Screen
        name="HomeStack"
        getComponent={() => HomeNavigator}
        options={tab(strings.home, "house", hasNotices)}
      />
      <Tabs.Screen name="OrdersStack" getComponent={() => OrdersNavigator} options={tab(strings.orders, "cart-2")} />
      <Tabs.Screen
        name="ProductsStack"
        getComponent={() => ProductsNavigator}
        options={tab(strings.products, "product")}
      />
      <Tabs.Screen
        name="AnalyticsStack"
        getComponent={() => AnalyticsNavigator}
        options={tab(strings.analytics, "chart-line-up")}
      />
      <Tabs.Screen
        name="MessagesStack"
        getComponent={() => MessagesNavigator}
        options={tab(strings.dialogs, "cat-comments", hasMessages)}
      />
    </Tabs.Navigator>
  );
}

const tab = (label: string, icon: TarveloIconName, badge = false): BottomTabNavigationOptions => ({
  title: label,
  tabBarAccessibilityLabel: badge ? `${label}, ${strings.spoken.unread}` : label,
  tabBarLabel: ({ color }) => <TabBarLabel label={label} color={color} />,
  tabBarIcon: ({ color }) => <TarveloIcon name={icon} size={24} color={color} style={{ marginTop: 4 }} />,
  tabBarBadge: badge ? "" : undefined,
  tabBarBadgeStyle: {
    top: 2,
    right: 0,
    height: 10,
    minWidth: 10,
    maxWidth: 10,
    borderRadius: 5,
    backgroundColor: redesignColors.badgeColor,
  },
});
