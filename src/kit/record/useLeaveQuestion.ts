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
 * Asks before the screen goes with unsaved typing, whichever way, or the store with it. A session that ends by itself takes it
 * without a question. `subscribe` is that of a form whose typing doesn't draw the caller anew.
 */
export function useLeaveQuestion<Values extends FieldValues>(
  hasTyping: () => boolean,
  subscribe?: UseFormReturn<Values>["subscribe"],
) {
  // In a sheet there is none: it belongs to no screen.
  const navigation = use(NavigationContext);
  const isAsking = useRef(false);
  /** Where the end of a save leads while the question is still open. */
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
    // The phone's question can't be closed from here, and must not stand over another screen. A swipe asks twice to leave.
    if (!isAsking.current) {
      if (await ask()) navigation.dispatch(event.data.action);
    } else if (!hasTyping()) savedWay.current = event.data.action;
  });
  useEffect(() => navigation?.addListener("beforeRemove" as never, onLeave as never), [navigation]);

  // An iPhone's swipe takes the screen away before anybody is asked, unless the phone has been told beforehand.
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

  /** The same question for who drops the typing: false keeps it. The screen stays until it is answered. */
  return ask;
}
