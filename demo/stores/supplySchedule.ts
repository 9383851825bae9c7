import { daysAgo } from "../base/random";
import type { Stage } from "./marketplaceStatuses";

/** How many days ago the first order came. */
export const historyDays = 400;

/** Each marketplace gets a supply every other day; what came last lies in none yet. */
export const supplyDays = 2;

/** The supply of an order that came so many days ago. */
export function supplyAt(age: number, isOzon: boolean, stage: Stage): number | null {
  // Sooner or later Ozon takes cancelled orders out.
  if (age < supplyDays || (isOzon && stage === "cancelled" && age > supplyDays * 3)) return null;
  return Math.floor((historyDays - age) / supplyDays) * 2 + (isOzon ? 1 : 2);
}

interface Standing {
  status: "new" | "completed" | "shipped";
  act: string | null;
  /** When it is due, in days from today; null is not known yet. */
  day: number | null;
}

/** The latest supplies of each marketplace, the newest first, show each state once; all others have arrived. */
const latest: Record<"ozon" | "wildberries", Standing[]> = {
  ozon: [
    { status: "new", act: null, day: 0 },
    { status: "new", act: null, day: 0 },
    { status: "new", act: null, day: 1 },
    { status: "completed", act: "in_process", day: 0 },
    { status: "completed", act: "error", day: 0 },
    { status: "completed", act: "FORMED", day: 1 },
    { status: "completed", act: null, day: -1 },
  ],
  wildberries: [
    { status: "new", act: null, day: null },
    { status: "new", act: null, day: 1 },
    { status: "completed", act: null, day: 1 },
    { status: "completed", act: null, day: -2 },
  ],
};

/** How far a supply is, and when it is due: its orders name the same day. */
export function standingOf(id: number) {
  const isOzon = id % 2 === 1;
  const daysSince = historyDays - supplyDays * Math.ceil(id / 2);
  const arrived: Standing = { status: "shipped", act: isOzon ? "ready" : null, day: -daysSince };
  const { status, act, day } = latest[isOzon ? "ozon" : "wildberries"][daysSince / supplyDays - 1] ?? arrived;
  return { status, act, deliver_at: day === null ? null : dateIn(day) };
}

export const dateIn = (days: number) => daysAgo(-days).slice(0, 10);
