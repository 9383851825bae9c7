import type { ComponentType } from "react";
import type { HeaderProps, Route, RouteName, Routes } from "@/core/navigation";
import { Screen } from "./navigators";
import type { ScreenOptions } from "./ScreenFrame";

/** The routes of an area, by name. */
export type RouteTable<Name extends RouteName> = {
  [One in Name]: {
    /** A function, so that the module loads only when the route is first opened. */
    getComponent: () => ComponentType<{ route: Route<Routes[One]>; navigation: never }>;
    options?: ScreenOptions | ((given: HeaderProps) => ScreenOptions);
    /** Tells screens of the same route apart where a stack may contain several. */
    getId?: (route: { params?: Routes[One] }) => string | undefined;
    initialParams?: Route<Routes[One]>["params"];
    /** The routes inside the screen, if it has top tabs. `navigateByText` finds them here. */
    topTabs?: object;
  };
};

/** Makes the routes a navigator's children. Screens always get params, even if empty. */
export const screensOf = <Name extends RouteName>(routes: RouteTable<Name>) =>
  Object.entries<object>(routes).map(([name, route]) => (
    <Screen key={name} {...{ name, initialParams: {}, ...route }} />
  ));
