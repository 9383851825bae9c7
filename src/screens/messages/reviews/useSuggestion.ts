import { useRef } from "react";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { draftActions, selectDraft } from "@/data/messages/drafts";
import { type Feedback, generateAIMessage } from "@/data/messages/feedbacks";
import { Toast } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

/** Requests a suggested answer and puts it into the draft. If that fails, the draft stays unchanged. */
export function useSuggestion(feedbackId: Feedback["id"], draft: string) {
  const dispatch = useAppDispatch();
  const { message: before, aiMessageGenerating } = useTypeSelector((state) => selectDraft(state, draft));
  const latest = useRef<object>(undefined);

  const generate = async (user_instructions: string) => {
    const own = {};
    latest.current = own;
    dispatch(draftActions.aiMessageGenerating({ draft, isGenerating: true }));
    const answer = await dispatch(generateAIMessage({ feedbackId, user_instructions })).catch(() => undefined);
    // A later request has replaced this one.
    if (latest.current !== own) return;
    if (answer) trackEvent("feedback_message_ai_generated");
    if (answer?.result) {
      dispatch(draftActions.aiMessageGenerated({ draft, message: answer.result, before }));
    } else {
      dispatch(draftActions.aiMessageGenerating({ draft, isGenerating: false }));
      Toast.showError(strings.feedback.dialog.ai.timeoutError);
    }
  };

  return { generate, isGenerating: aiMessageGenerating };
}
