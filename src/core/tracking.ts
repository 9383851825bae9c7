import { crashes } from "@/platform/crashes";
import { usage } from "@/platform/usage";

/** Reports a named action of the user. */
export const trackEvent = (name: string, properties?: Record<string, unknown>) => usage.event(name, properties);

/** Reports how many whole seconds a screen was looked at. */
export const trackScreen = (name: string, seconds: number) => usage.screen(name, seconds);

/** Reports an error that the user did not cause. */
export const logException = (error: unknown) => crashes.record(error);
