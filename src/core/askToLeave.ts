import { alert } from "@/platform/alert";
import { questionsForgotten } from "@/platform/questions";
import { strings } from "@/texts/strings";

/** Whether the user wants to go although something typed isn't saved. Who is interrupted by the code lock stays. */
export const askToLeave = () =>
  new Promise<boolean>((resolve) => {
    const answer = (isLeaving: boolean) => () => {
      stopListening();
      resolve(isLeaving);
    };
    const stopListening = questionsForgotten.on(answer(false));
    alert(strings.saving.leaveQuestion, undefined, [
      { text: strings.saving.stay, style: "cancel", onPress: answer(false) },
      { text: strings.saving.leave, style: "destructive", onPress: answer(true) },
    ]);
  });

const forms = new Set<() => boolean | undefined>();

/** Tells of a form, on any tab, whether something typed in it isn't saved. Gives what forgets the form. */
export function noteForm(hasTyping: () => boolean | undefined) {
  forms.add(hasTyping);
  return () => {
    forms.delete(hasTyping);
  };
}

/** For who changes store or user, which closes all forms at once: false keeps them. */
export const mayCloseForms = async () => ![...forms].some((hasTyping) => hasTyping()) || askToLeave();
