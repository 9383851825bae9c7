import type { ComponentProps } from "react";
import type { RouteName } from "@/core/navigation";
import { type BarOfTabs, TabBar } from "@/kit/header/TabBar";
import { TabNavigator } from "./navigators";
import { type RouteTable, screensOf } from "./screensOf";

interface Props<Name extends RouteName> extends Partial<Pick<ComponentProps<typeof TabNavigator>, "bar">> {
  tabs: RouteTable<Name>;
}

const titles = (given: BarOfTabs) => <TabBar {...given} />;

/** Top tabs: screens side by side under a bar with their titles. */
export const RouteTabs = <Name extends RouteName>({ tabs, bar = titles }: Props<Name>) => (
  <TabNavigator backBehavior="history" bar={bar}>
    {screensOf(tabs)}
  </TabNavigator>
);
