import { type BottomTabNavigationOptions, createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import type { TabRouterOptions } from "@react-navigation/native";
import { createNativeStackNavigator, type NativeStackNavigationOptions } from "@react-navigation/native-stack";
import type { ComponentType, ReactNode } from "react";
import { Platform } from "react-native";
import type { BarOfTabs } from "@/kit/header/TabBar";
import { frameScreen, type ScreenOptions } from "./ScreenFrame";

interface Stack {
  children: ReactNode;
  initialRouteName?: string;
  screenOptions?: ScreenOptions;
}

interface Tabs extends Omit<Stack, "screenOptions">, Pick<TabRouterOptions, "backBehavior"> {
  bar: (tabs: BarOfTabs) => ReactNode;
  isBarBelow?: boolean;
}

/** The packages' own types know neither our headers nor our routes. */
interface Kit<Props> {
  Navigator: ComponentType<Omit<Props, "screenOptions"> & { screenOptions: object; screenLayout: typeof frameScreen }>;
  Screen: ComponentType<Record<string, unknown>>;
  Group: ComponentType<Record<string, unknown>>;
}
const stack = createNativeStackNavigator() as unknown as Kit<Stack>;
const tabs = createBottomTabNavigator() as unknown as Kit<Omit<Tabs, "bar"> & { tabBar: Tabs["bar"] }>;

/** What declares a route, and what holds several: with another `navigationKey` they begin afresh. */
export const { Screen, Group } = stack;

const inStack = {
  // It stands in the frame, where it hears no second tap once the first has led back.
  headerShown: false,
  // An iPhone's finger leads back only what slides.
  animation: Platform.OS === "ios" ? "default" : "none",
  // Only from the edge: other swipes belong to the screen.
  fullScreenGestureEnabled: false,
} satisfies NativeStackNavigationOptions;

/** Screens above each other. None is a modal: the phone draws those above toasts, sheets and the lock. */
export const StackNavigator = ({ screenOptions, ...given }: Stack) => (
  <stack.Navigator {...given} screenOptions={{ ...inStack, ...screenOptions }} screenLayout={frameScreen} />
);

/** Screens beside each other, of which a bar shows one. Each is made when it is first shown, and stays. */
export function TabNavigator({ bar, isBarBelow, ...given }: Tabs) {
  const options: BottomTabNavigationOptions = { headerShown: false, tabBarPosition: isBarBelow ? "bottom" : "top" };
  return <tabs.Navigator {...given} tabBar={bar} screenOptions={options} screenLayout={frameScreen} />;
}
