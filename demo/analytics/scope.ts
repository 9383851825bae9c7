import type { Context } from "hono";

/** What part of the sales the app asks about; days are "YYYY-MM-DD". */
export interface Scope {
  from: string;
  to: string;
  grouping_date_period?: string;
  sales_channel_id?: string | number | null;
  fulfillment_strategy?: string | null;
}

const day = 86_400_000;

export const dayOf = (moment: number | string) => new Date(moment).toISOString().slice(0, 10);

export function scopeOf(context: Context): Scope {
  const { from = dayOf(Date.now()), to = dayOf(Date.now()), ...rest } = context.req.query();
  return { ...rest, from, to };
}

export const isWithin = ({ from, to }: Scope, date: string | null): boolean =>
  date !== null && from <= date && date <= to;

/** As many days, right before. */
export function beforeThat(scope: Scope): Scope {
  const from = Date.parse(scope.from);
  return { ...scope, from: dayOf(2 * from - Date.parse(scope.to) - day), to: dayOf(from - day) };
}

/** The points of a chart: each day, or the first of each month. */
export function datesOf(scope: Scope): string[] {
  const dates = new Set<string>();
  for (let moment = Date.parse(scope.from); moment <= Date.parse(scope.to); moment += day) {
    dates.add(pointOf(scope, dayOf(moment)));
  }
  return [...dates];
}

export const pointOf = ({ grouping_date_period }: Scope, date: string) =>
  grouping_date_period === "month" ? `${date.slice(0, 7)}-01` : date;

/** The change in per cent. */
export const trend = (now: number, before: number) =>
  before ? rounded(((now - before) / Math.abs(before)) * 100, 1) : now ? 100 : 0;

export const share = (part: number, whole: number) => (whole ? rounded((part / whole) * 100) : 0);

export function rounded(value: number, digits = 2) {
  const scale = 10 ** digits;
  return Math.round(value * scale) / scale;
}
