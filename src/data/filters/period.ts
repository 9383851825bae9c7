import dayjs from "dayjs";

/** The days that analytics cover, as "YYYY-MM-DD", and what one point of their charts stands for. */
export type Period = {
  from: string;
  to: string;
  grouping_date_period: "day" | "month";
};

/** Outlasts the reset of a filter, and does not count as one. */
export const DATE_FILTERS_KEYS = ["to", "from", "grouping_date_period"] as const satisfies (keyof Period)[];

const DAY = "YYYY-MM-DD";
export const today = () => dayjs().format(DAY);

/** The seven days that end with this one. */
export const weekUntil = (day: string) => ({ from: dayjs(day).subtract(6, "day").format(DAY), to: day });

/** The last seven days, on whichever day one asks. */
export const lastWeek: Period = {
  get from() {
    return weekUntil(today()).from;
  },
  get to() {
    return today();
  },
  grouping_date_period: "day",
};

/** A chart has a point for each day, and for each month from two whole months on. */
export const getGroupingPeriod = (from: string, to: string): Period["grouping_date_period"] =>
  dayjs(from).add(2, "month").isAfter(to) ? "day" : "month";
