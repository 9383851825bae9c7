import {
  createMaterialTopTabNavigator,
  type MaterialTopTabBarProps,
  type MaterialTopTabNavigationOptions,
} from "@react-navigation/material-top-tabs";
import { TabBar } from "@/kit/header/TabBar";

export const Tabs = createMaterialTopTabNavigator();

/** What all top tabs share: own bar, no swiping, each screen made when it is first shown. */
export const topTabs = {
  backBehavior: "history",
  tabBar: (bar: MaterialTopTabBarProps) => <TabBar {...bar} />,
  screenOptions: {
    lazy: true,
    swipeEnabled: false,
    animationEnabled: false,
    sceneStyle: { overflow: "visible" },
  } satisfies MaterialTopTabNavigationOptions,
} as const;

/** A tab's title, and whether a dot beside it asks for attention. */
export const tab = (title: string, badge?: boolean): MaterialTopTabNavigationOptions => ({
  title,
  ...{ badge },
});
