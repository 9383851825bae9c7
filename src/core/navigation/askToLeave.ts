import { alert } from "@/platform/alert";
import { questionsForgotten } from "@/platform/questions";
import { createSignal } from "@/platform/signal";
import { strings } from "@/texts/strings";
import { changesUnderWay } from "../requests/turns";
import type { CompoundAction } from "../state";
import { hasUploads } from "../work";

/** Asks whether to leave something unsaved behind. A question that the entry code interrupts counts as "Stay". */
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
  /** The form is in a sheet, which closes when another screen opens. */
  isInSheet: boolean;
}

const forms = new Set<Form>();

/** Registers a form, so that `mayEndSession` finds its unsaved typing on any tab. Returns what removes it. */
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
  return !isTyping() || askToLeave();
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

/** Some form has unsaved typing, on any tab. */
export const isTyping = () => [...forms].some(({ hasTyping }) => hasTyping());

export const isTypingInSheet = () => [...forms].some(({ isInSheet, hasTyping }) => isInSheet && hasTyping());

/** Closes the sheets of the screen in front, which may be the one that a notification opens. */
export const sheetsLeft = createSignal<void>();
