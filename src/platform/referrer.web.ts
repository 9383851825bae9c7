/*
 * Gives the referrer set at the start, null becoming undefined.
 */
import { atStart } from "./phone.web";

export const referrer: typeof import("./referrer").referrer = async () => atStart.referrer ?? undefined;
