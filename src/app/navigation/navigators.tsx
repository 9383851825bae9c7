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

/** Replaces the packages' own types, which don't fit `ScreenOptions` and `Routes`. */
interface Kit<Props> {
  Navigator: ComponentType<Omit<Props, "screenOptions"> & { screenOptions: object; screenLayout: typeof frameScreen }>;
  Screen: ComponentType<Record<string, unknown>>;
  Group: ComponentType<Record<string, unknown>>;
}
const stack = createNativeStackNavigator() as unknown as Kit<Stack>;
const tabs = createBottomTabNavigator() as unknown as Kit<Omit<Tabs, "bar"> & { tabBar: Tabs["bar"] }>;

/** Declare a route and a group of routes. A group's screens are reset when its `navigationKey` changes. */
export const { Screen, Group } = stack;

const inStack = {
  // `ScreenFrame` draws the header, so that a second tap on Back is ignored.
  headerShown: false,
  // iOS offers the swipe back only for screens that slide in.
  animation: Platform.OS === "ios" ? "default" : "none",
  // The swipe back starts only at the edge: other swipes are handled by the screen.
  fullScreenGestureEnabled: false,
} satisfies NativeStackNavigationOptions;

/** A stack. None of its screens is a modal, since the phone draws modals above toasts, sheets and the lock. */
export const StackNavigator = ({ screenOptions, ...given }: Stack) => (
  <stack.Navigator {...given} screenOptions={{ ...inStack, ...screenOptions }} screenLayout={frameScreen} />
);

/** Tabs with a bar. Each screen is mounted when it is first shown, and stays mounted. */
export function TabNavigator({ bar, isBarBelow, ...given }: Tabs) {
  const options: BottomTabNavigationOptions = { headerShown: false, tabBarPosition: isBarBelow ? "bottom" : "top" };
  return <tabs.Navigator {...given} tabBar={bar} screenOptions={options} screenLayout={frameScreen} />;
}
