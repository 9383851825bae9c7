import { alert } from "@/platform/alert";
import { strings } from "@/texts/strings";

/** Whether the user wants to go although something typed isn't saved. */
export const askToLeave = () =>
  new Promise<boolean>((resolve) =>
    alert(strings.saving.leaveQuestion, undefined, [
      { text: strings.saving.stay, style: "cancel", onPress: () => resolve(false) },
      { text: strings.saving.leave, style: "destructive", onPress: () => resolve(true) },
    ]),
  );
