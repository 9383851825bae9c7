import dayjs from "dayjs";
import { today } from "@/data/filters/period";

/** What the period sheet offers, in its order. */
export const RangePeriods = {
  Today: "today",
  Yesterday: "yesterday",
  Days7: "days7",
  Days30: "days30",
  OtherPeriod: "other_period",
} as const;
export type RangePeriods = (typeof RangePeriods)[keyof typeof RangePeriods];

/** Two days, "YYYY-MM-DD", both included. */
export interface DateRange {
  from: string;
  to: string;
}

/** The days of a period, seen from `day`. A custom one starts with the last 60 days. */
export function getRange(period: RangePeriods, day = today()): DateRange {
  const before = (days: number) => dayjs(day).subtract(days, "day").format("YYYY-MM-DD");
  const [from, to] = daysAgo[period];
  return { from: before(from), to: before(to) };
}

export function findPeriod({ from, to }: DateRange): RangePeriods {
  const isSame = (period: RangePeriods) => {
    const range = getRange(period);
    return range.from === from && range.to === to;
  };
  return Object.values(RangePeriods).find(isSame) ?? RangePeriods.OtherPeriod;
}

const daysAgo: Record<RangePeriods, [from: number, to: number]> = {
  today: [0, 0],
  yesterday: [1, 1],
  days7: [6, 0],
  days30: [29, 0],
  other_period: [60, 0],
};
