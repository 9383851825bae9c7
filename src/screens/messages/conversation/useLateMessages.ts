import { useEffect } from "react";
import { useTypeSelector } from "@/core/state";
import { selectDraft } from "@/data/messages/drafts";

/** Calls `settle` whenever a message that is in the input may turn out to have been sent, see `settleDraft`. */
export function useLateMessages(draft: string, messages: unknown, settle: () => void) {
  const isSending = useTypeSelector((state) => !!selectDraft(state, draft).sending);
  useEffect(settle, [draft, messages, isSending]);
}
