import {
  type EventArg,
  type NavigationAction,
  NavigationContext,
  NavigationRouteContext,
  PreventRemoveContext,
} from "@react-navigation/native";
import { use, useEffect, useId, useRef } from "react";
import type { FieldValues, UseFormReturn } from "react-hook-form";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { askToLeave, noteForm } from "@/core/navigation/askToLeave";

/**
 * Asks before unsaved typing is lost because the screen is left or the store is changed. A session that ends by itself
 * doesn't ask. `subscribe` belongs to a form whose typing doesn't render the caller again.
 */
export function useLeaveQuestion<Values extends FieldValues>(
  hasTyping: () => boolean,
  subscribe?: UseFormReturn<Values>["subscribe"],
) {
  // Undefined in a sheet: sheets are rendered outside the screens.
  const navigation = use(NavigationContext);
  const isAsking = useRef(false);
  /** The navigation after a save that ended while the question was open. */
  const savedWay = useRef<NavigationAction>(undefined);
  const isUnsaved = useStableCallback(hasTyping);
  useEffect(() => noteForm({ hasTyping: isUnsaved, isInSheet: !navigation }), []);

  const ask = async () => {
    isAsking.current = true;
    const isLeaving = await askToLeave();
    isAsking.current = false;
    const way = savedWay.current;
    savedWay.current = undefined;
    if (!isLeaving && way) navigation?.dispatch(way);
    return isLeaving;
  };

  const onLeave = useStableCallback(async (event: EventArg<"beforeRemove", true, { action: NavigationAction }>) => {
    if (!navigation || !(isAsking.current || hasTyping())) return;
    event.preventDefault();
    // The phone's dialog can't be closed from here, and must not cover another screen. A swipe back causes two events.
    if (!isAsking.current) {
      if (await ask()) navigation.dispatch(event.data.action);
    } else if (!hasTyping()) savedWay.current = event.data.action;
  });
  useEffect(() => navigation?.addListener("beforeRemove" as never, onLeave as never), [navigation]);

  // An iPhone's swipe removes the screen before this hook can ask, unless the phone was told beforehand.
  const prevention = use(PreventRemoveContext);
  const screen = use(NavigationRouteContext)?.key;
  const id = useId();
  const tellPhone = useStableCallback((isHeld: boolean) => {
    if (!prevention || !screen) return;
    prevention.setPreventRemove(id, screen, isHeld);
    prevention.notifyPreventRemove();
  });
  useEffect(() => tellPhone(hasTyping()));
  useEffect(() => subscribe?.({ formState: { values: true }, callback: () => tellPhone(!!isUnsaved()) }), []);
  useEffect(() => () => tellPhone(false), []);

  /** Asks the same question before the caller drops the typing. Resolves to false if the typing stays. */
  return ask;
}
