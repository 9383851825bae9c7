import { daysAgo } from "../base/random";
import type { Stage } from "./marketplaceStatuses";

/** The age of the first order, in days. */
export const historyDays = 400;

/** Each marketplace gets a supply every other day. Orders younger than that are in none yet. */
export const supplyDays = 2;

/** The id of the supply that holds an order of this age, in days. */
export function supplyAt(age: number, isOzon: boolean, stage: Stage): number | null {
  // Ozon takes cancelled orders out after some days.
  if (age < supplyDays || (isOzon && stage === "cancelled" && age > supplyDays * 3)) return null;
  return Math.floor((historyDays - age) / supplyDays) * 2 + (isOzon ? 1 : 2);
}

interface Standing {
  status: "new" | "completed" | "shipped";
  act: string | null;
  /** The due date in days from today; null if it isn't known yet. */
  day: number | null;
}

/**
 * The latest supplies of each marketplace, the newest first. They show each state once; all older ones have arrived.
 */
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

/** The state and the due date of a supply. Its orders have the same date. */
export function standingOf(id: number) {
  const isOzon = id % 2 === 1;
  const daysSince = historyDays - supplyDays * Math.ceil(id / 2);
  const arrived: Standing = { status: "shipped", act: isOzon ? "ready" : null, day: -daysSince };
  const { status, act, day } = latest[isOzon ? "ozon" : "wildberries"][daysSince / supplyDays - 1] ?? arrived;
  return { status, act, deliver_at: day === null ? null : dateIn(day) };
}

export const dateIn = (days: number) => daysAgo(-days).slice(0, 10);
