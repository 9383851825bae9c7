import { type EventArg, NavigationContext } from "@react-navigation/native";
import { use, useEffect, useRef } from "react";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { askToLeave, noteForm } from "@/core/navigation/askToLeave";

/** Asks before the screen goes with unsaved typing, whichever way, or the store with it. A session that ends by itself takes it without a question. */
export function useLeaveQuestion(hasTyping: () => boolean) {
  // In a sheet there is none: it belongs to no screen.
  const navigation = use(NavigationContext);
  const isAsking = useRef(false);
  const isUnsaved = useStableCallback(hasTyping);
  useEffect(() => noteForm({ hasTyping: isUnsaved, isInSheet: !navigation }), []);

  const onLeave = useStableCallback(async (event: EventArg<"beforeRemove", true, { action: LeaveAction }>) => {
    if (!navigation || !hasTyping()) return;
    event.preventDefault();
    // A swipe asks twice to leave.
    if (isAsking.current) return;
    isAsking.current = true;
    const isLeaving = await askToLeave();
    isAsking.current = false;
    if (isLeaving) navigation.dispatch(event.data.action);
  });

  useEffect(() => navigation?.addListener("beforeRemove" as never, onLeave as never), [navigation]);
}

type LeaveAction = Parameters<NonNullable<React.ContextType<typeof NavigationContext>>["dispatch"]>[0];
