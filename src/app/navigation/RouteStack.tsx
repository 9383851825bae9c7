import type { RouteName } from "@/core/navigation";
import { StackNavigator } from "./navigators";
import { type RouteTable, screensOf } from "./screensOf";

interface Props<Name extends RouteName> {
  routes: RouteTable<Name>;
  first: NoInfer<Name>;
  background: string;
}

/** The stack navigator of an area. */
export const RouteStack = <Name extends RouteName>({ routes, first, background }: Props<Name>) => (
  <StackNavigator initialRouteName={first} screenOptions={{ background }}>
    {screensOf(routes)}
  </StackNavigator>
);
