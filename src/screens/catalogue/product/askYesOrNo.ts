import { alert } from "@/platform/alert";
import { strings } from "@/texts/strings";

export const askYesOrNo = (title: string, text: string, onYes: () => void) =>
  alert(title, text, [
    { text: strings.noLabel, style: "cancel" },
    { text: strings.yesLabel, onPress: onYes },
  ]);
