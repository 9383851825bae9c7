import { alert } from "@/platform/alert";

/** iOS drops alerts and file previews that open while the app is still coming to the foreground. */
export const soon = (run: () => void) => setTimeout(run, 200);

export const alertSoon = (...content: Parameters<typeof alert>) => soon(() => alert(...content));
