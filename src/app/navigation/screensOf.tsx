import type { ComponentType } from "react";
import type { HeaderProps, Route, RouteName, Routes } from "@/core/navigation";

/** What an area's file says of each of its routes. */
export type RouteTable<Name extends RouteName, Options> = {
  [One in Name]: {
    /** A function, so that the screen's module runs when the route is first opened. */
    getComponent: () => ComponentType<{ route: Route<Routes[One]>; navigation: never }>;
    options?: Options | ((given: HeaderProps) => Options);
    /** Where several of the same name may lie above each other: what tells them apart. */
    getId?: (route: Pick<Route, "params">) => string | undefined;
    initialParams?: Route<Routes[One]>["params"];
  };
};

/** The routes as a navigator's children. Screens always find params, if only empty ones. */
export function screensOf<Name extends RouteName>({ Screen }: { Screen: unknown }, routes: RouteTable<Name, object>) {
  const OneScreen = Screen as ComponentType<object>;
  return Object.entries<object>(routes).map(([name, route]) => (
    <OneScreen key={name} {...{ name, initialParams: {}, ...route }} />
  ));
}
