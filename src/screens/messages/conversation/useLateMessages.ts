import { useEffect } from "react";
import { useTypeSelector } from "@/core/state";
import { selectDraft } from "@/data/messages/drafts";

/** Calls `settle` when messages were loaded or sending has ended, see `settleDraft`. */
export function useLateMessages(draft: string, messages: unknown, settle: () => void) {
  const isSending = useTypeSelector((state) => !!selectDraft(state, draft).sending);
  useEffect(settle, [draft, messages, isSending]);
}
