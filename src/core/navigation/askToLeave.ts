import { alert } from "@/platform/alert";
import { questionsForgotten } from "@/platform/questions";
import { strings } from "@/texts/strings";
import type { CompoundAction } from "../state";
import { hasUploads } from "../work";

/** Whether the user wants to go although something typed isn't saved. Who is interrupted by the code lock stays. */
export const askToLeave = (reason?: string) =>
  new Promise<boolean>((resolve) => {
    const answer = (isLeaving: boolean) => () => {
      stopListening();
      resolve(isLeaving);
    };
    const stopListening = questionsForgotten.on(answer(false));
    alert(strings.saving.leaveQuestion, reason, [
      { text: strings.saving.stay, style: "cancel", onPress: answer(false) },
      { text: strings.saving.leave, style: "destructive", onPress: answer(true) },
    ]);
  });

interface Form {
  hasTyping: () => boolean | undefined;
  /** It goes with its sheet, which closes for any other screen. */
  isInSheet: boolean;
}

const forms = new Set<Form>();

/** Tells of a form, on any tab, whether something typed in it isn't saved. Gives what forgets the form. */
export function noteForm(form: Form) {
  forms.add(form);
  return () => {
    forms.delete(form);
  };
}

/** For who changes store or user, which closes all forms at once and ends all uploads: false keeps them. */
export const mayEndSession = (): CompoundAction<Promise<boolean>> => async (_, getState) => {
  if (hasUploads(getState())) return askToLeave(strings.saving.uploadsLeft);
  return ![...forms].some(({ hasTyping }) => hasTyping()) || askToLeave();
};

export const isTypingInSheet = () => [...forms].some(({ isInSheet, hasTyping }) => isInSheet && hasTyping());
