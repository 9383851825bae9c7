import type { FlashListRef } from "@shopify/flash-list";
import { type RefObject, useLayoutEffect, useRef } from "react";
import { Platform } from "react-native";
import { useStableCallback } from "@/core/hooks/useStableCallback";

interface WithId {
  id: string | number;
}

/**
 * Phones hold what is in sight when messages come above it. In the browser the list sometimes slips by a message, so the
 * first one in sight is put back to where it was: `note` belongs to the list's scrolling, `settle` to its layouts.
 */
export function useKeptPlace<Message extends WithId>(
  list: RefObject<FlashListRef<Message> | null>,
  messages: readonly Message[],
) {
  const kept = useRef<{ id: WithId["id"]; top: number }>(undefined);
  const changedAt = useRef(0);

  useLayoutEffect(() => {
    changedAt.current = Date.now();
  }, [messages]);

  const startOf = (index: number) =>
    (list.current?.getLayout(index)?.y ?? 0) + (list.current?.getFirstItemOffset() ?? 0);

  const note = useStableCallback((offset: number) => {
    if (Platform.OS !== "web" || !list.current) return;
    const index = Math.max(list.current.computeVisibleIndices().startIndex, 0);
    const first = messages[index];
    kept.current = first && { id: first.id, top: startOf(index) - offset };
  });
  const settle = useStableCallback(() => {
    if (!kept.current || Date.now() - changedAt.current > SETTLING) return;
    const { id, top } = kept.current;
    const index = messages.findIndex((message) => message.id === id);
    if (index >= 0) list.current?.scrollToOffset({ offset: startOf(index) - top, animated: false });
  });
  /** For who scrolls away from there on purpose. */
  const release = () => {
    changedAt.current = 0;
  };
  return { note, settle, release };
}

const SETTLING = 500;
