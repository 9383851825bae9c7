import { askToLeave } from "@/core/navigation/askToLeave";
import { alert } from "@/platform/alert";

/** On an iPhone an alert, or a file that opens, gets lost while the app is still coming to the front. */
export const soon = (run: () => void) => setTimeout(run, 200);

export const alertSoon = (...content: Parameters<typeof alert>) => soon(() => alert(...content));

export const askToLeaveSoon = () => new Promise<boolean>((resolve) => soon(() => resolve(askToLeave())));
