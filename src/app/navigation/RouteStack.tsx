import { createStackNavigator, type StackNavigationOptions } from "@react-navigation/stack";
import type { RouteName } from "@/core/navigation";
import { stackOptions } from "./options";
import { frameScreen } from "./ScreenFrame";
import { type RouteTable, screensOf } from "./screensOf";

const Stack = createStackNavigator();

interface Props<Name extends RouteName> {
  routes: RouteTable<Name, StackNavigationOptions>;
  first: NoInfer<Name>;
  background: string;
}

/** The navigator of an area: screens above each other, each under its own header. */
export const RouteStack = <Name extends RouteName>({ routes, first, background }: Props<Name>) => (
  <Stack.Navigator initialRouteName={first} screenOptions={stackOptions(background)} screenLayout={frameScreen}>
    {screensOf(Stack, routes)}
  </Stack.Navigator>
);
