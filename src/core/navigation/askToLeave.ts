import { alert } from "@/platform/alert";
import { questionsForgotten } from "@/platform/questions";
import { strings } from "@/texts/strings";
import { changesUnderWay } from "../requests/turns";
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

/** Milliseconds that a change of store or user waits for unfinished changes before it asks the user. */
const PATIENCE = 1000;

/**
 * To be asked before the store or the user changes, which closes all forms and ends all uploads: false keeps the session.
 * A change that fails meanwhile keeps it, too, because the next session would hide the error message.
 */
export const mayEndSession = (): CompoundAction<Promise<boolean>> => async (_, getState) => {
  if (hasUploads(getState())) return askToLeave(strings.saving.uploadsLeft);
  const outcome = await endOfChanges(getState().loginData.sessionNumber);
  if (outcome === "failed") return false;
  if (outcome === "late") return askToLeave(strings.saving.changesLeft);
  return ![...forms].some(({ hasTyping }) => hasTyping()) || askToLeave();
};

async function endOfChanges(sessionNumber: number) {
  const changes = changesUnderWay(`${sessionNumber} `);
  if (!changes.length) return "saved";
  return new Promise<"saved" | "failed" | "late">((resolve) => {
    setTimeout(() => resolve("late"), PATIENCE);
    Promise.all(changes).then(
      // A form drops what it has sent only after the request's own promise has settled.
      () => setTimeout(() => resolve("saved")),
      () => resolve("failed"),
    );
  });
}

export const isTypingInSheet = () => [...forms].some(({ isInSheet, hasTyping }) => isInSheet && hasTyping());
