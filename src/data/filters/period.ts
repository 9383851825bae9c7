import dayjs from "dayjs";

/** The first and last day of analytics as "YYYY-MM-DD", and the time that one point of a chart covers. */
export type Period = {
  from: string;
  to: string;
  grouping_date_period: "day" | "month";
};

/** A reset of filters leaves the period alone, and a chosen period doesn't count as a filter. */
export const DATE_FILTERS_KEYS = ["to", "from", "grouping_date_period"] as const satisfies (keyof Period)[];

/** The choices of a filter form. It must not store the period, which may have moved on to the next day meanwhile. */
export const withoutPeriod = <Filter extends Period>({ from, to, grouping_date_period, ...choices }: Filter) => choices;

const DAY = "YYYY-MM-DD";
export const today = () => dayjs().format(DAY);

/** The seven days up to and including `day`. */
export const weekUntil = (day: string) => ({ from: dayjs(day).subtract(6, "day").format(DAY), to: day });

/** The last seven days. Getters, because the app may run past midnight. */
export const lastWeek: Period = {
  get from() {
    return weekUntil(today()).from;
  },
  get to() {
    return today();
  },
  grouping_date_period: "day",
};

/** Charts have a point for each day, or for each month if the period has two whole months or more. */
export const getGroupingPeriod = (from: string, to: string): Period["grouping_date_period"] =>
  dayjs(from).add(2, "month").isAfter(to) ? "day" : "month";
