import { NavigationRouteContext } from "@react-navigation/native";
import { use, useEffect, useRef } from "react";
import { useAfterFirstPicture } from "../hooks/useAfterFirstPicture";
import { useStableCallback } from "../hooks/useStableCallback";
import type { Route, ScreenNavigation } from ".";

/**
 * Passes values and functions to the screen's header through its route params, and keeps them up to date. The header gets
 * stable wrappers that call the latest functions. The params are set after the first render is on the screen, because
 * `setParams` renders the whole navigator again.
 */
export function useHeaderParams<Params extends object>(
  navigation: ScreenNavigation<Params>,
  params: Route<Params>["params"],
) {
  const given = use(NavigationRouteContext)?.params as Record<string, unknown> | undefined;
  const isSeen = useRef(false);
  const callers = useRef<Record<string, unknown>>({});

  const call = useStableCallback((name: string, args: unknown[]) =>
    (params as Record<string, (...args: unknown[]) => unknown>)[name]?.(...args),
  );
  const callerOf = (name: string) => {
    const caller = callers.current[name] ?? ((...args: unknown[]) => call(name, args));
    callers.current[name] = caller;
    return caller;
  };

  const hand = useStableCallback(() => {
    const wanted = Object.entries<unknown>(params).map(([name, value]): [string, unknown] => [
      name,
      typeof value === "function" ? callerOf(name) : value,
    ]);
    // The params are replaced when the screen is opened again.
    const missing = wanted.filter(([name, value]) => given?.[name] !== value);
    if (missing.length > 0) navigation.setParams(Object.fromEntries(missing) as typeof params);
  });

  useAfterFirstPicture(() => {
    isSeen.current = true;
    hand();
  });
  useEffect(() => {
    if (isSeen.current) hand();
  }, [params, given]);
}
