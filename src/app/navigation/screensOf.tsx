import type { ComponentType } from "react";
import type { HeaderProps, Route, RouteName, Routes } from "@/core/navigation";
import { Screen } from "./navigators";
import type { ScreenOptions } from "./ScreenFrame";

/** What an area's file says of each of its routes. */
export type RouteTable<Name extends RouteName> = {
  [One in Name]: {
    /** A function, so that the module runs when the route is first opened. */
    getComponent: () => ComponentType<{ route: Route<Routes[One]>; navigation: never }>;
    options?: ScreenOptions | ((given: HeaderProps) => ScreenOptions);
    /** Where several of the same name may lie above each other: what tells them apart. */
    getId?: (route: Pick<Route, "params">) => string | undefined;
    initialParams?: Route<Routes[One]>["params"];
    /** The routes that the screen shows beside each other, so that the server can name them. */
    topTabs?: object;
  };
};

/** The routes as a navigator's children. Screens always find params, if only empty ones. */
export const screensOf = <Name extends RouteName>(routes: RouteTable<Name>) =>
  Object.entries<object>(routes).map(([name, route]) => (
    <Screen key={name} {...{ name, initialParams: {}, ...route }} />
  ));
