import {
  createMaterialTopTabNavigator,
  type MaterialTopTabBarProps,
  type MaterialTopTabNavigationOptions,
} from "@react-navigation/material-top-tabs";
import type { ReactElement } from "react";
import type { RouteName } from "@/core/navigation";
import { TabBar } from "@/kit/header/TabBar";
import { clipped } from "@/theme/clipped";
import { frameScreen } from "./ScreenFrame";
import { type RouteTable, screensOf } from "./screensOf";

const Tabs = createMaterialTopTabNavigator();

interface TabOptions extends MaterialTopTabNavigationOptions {
  /** A dot beside the title asks for attention. */
  badge?: boolean;
}

export const tab = (title: string): TabOptions => ({ title });

interface Props<Name extends RouteName> {
  tabs: RouteTable<Name, TabOptions>;
  badges?: Partial<Record<NoInfer<Name>, boolean>>;
  tabBar?: (bar: MaterialTopTabBarProps) => ReactElement;
}

const ownBar = (bar: MaterialTopTabBarProps) => <TabBar {...bar} />;

/** Screens side by side under their titles. No swiping; each is made when it is first shown. */
export const RouteTabs = <Name extends RouteName>({ tabs, badges = {}, tabBar = ownBar }: Props<Name>) => (
  <Tabs.Navigator
    backBehavior="history"
    tabBar={tabBar}
    style={clipped}
    screenLayout={frameScreen}
    screenOptions={({ route }) =>
      ({
        lazy: true,
        swipeEnabled: false,
        animationEnabled: false,
        sceneStyle: { overflow: "visible" },
        badge: (badges as Record<string, boolean>)[route.name],
      }) satisfies TabOptions
    }
  >
    {screensOf(Tabs, tabs)}
  </Tabs.Navigator>
);
