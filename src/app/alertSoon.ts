import { alert } from "@/platform/alert";

/** On an iPhone an alert gets lost while the app is still coming to the front. */
export const alertSoon = (...content: Parameters<typeof alert>) => setTimeout(() => alert(...content), 200);
