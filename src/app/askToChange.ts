import { isLocked } from "@/core/session/localSettings";
import type { CompoundAction } from "@/core/state";
import { questionsForgotten } from "@/platform/questions";
import { strings } from "@/texts/strings";
import { alertSoon } from "./alertSoon";
import { postpone } from "./whenUnlocked";

/**
 * Asks before a link or a notification changes the session. If the app is locked or the user signed out meanwhile, the
 * question comes again afterwards, or `again` runs instead.
 */
export const askToChange =
  (question: string, change: () => void, again?: CompoundAction): CompoundAction =>
  (_, getState) => {
    const timer = alertSoon(strings.attention, question, [
      { text: strings.noLabel, style: "cancel", onPress: () => stopListening() },
      {
        text: strings.yesLabel,
        onPress: () => {
          stopListening();
          change();
        },
      },
    ]);
    const stopListening = questionsForgotten.on(() => {
      stopListening();
      clearTimeout(timer);
      const state = getState();
      if (isLocked(state) || state.loginData.currentUserId === undefined) {
        postpone(again ?? askToChange(question, change));
      }
    });
  };
