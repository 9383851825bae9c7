import { askToLeave } from "@/core/navigation/askToLeave";
import { alert } from "@/platform/alert";

/** On an iPhone an alert gets lost while the app is still coming to the front. */
const soon = (run: () => void) => setTimeout(run, 200);

export const alertSoon = (...content: Parameters<typeof alert>) => soon(() => alert(...content));

export const askToLeaveSoon = () => new Promise<boolean>((resolve) => soon(() => resolve(askToLeave())));
