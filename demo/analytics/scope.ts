/** First and last day, as numbers of days since 1970. */
export interface Period {
  from: number;
  to: number;
}

/** The period and the filter in a request. */
export interface Scope extends Period {
  byMonth: boolean;
  channelId: number | null;
  scheme: string | null;
}

const milliseconds = 86_400_000;

export const dayOf = (moment: string) => Math.floor(Date.parse(moment) / milliseconds);
export const today = () => Math.floor(Date.now() / milliseconds);
export const dateOf = (day: number) => new Date(day * milliseconds).toISOString().slice(0, 10);

/** Reads the scope from a query or a body. */
export function scopeOf(sent: Partial<Record<string, unknown>>): Scope {
  const { from, to, grouping_date_period, sales_channel_id, fulfillment_strategy } = sent;
  return {
    from: from ? dayOf(String(from)) : today() - 6,
    to: to ? dayOf(String(to)) : today(),
    byMonth: grouping_date_period === "month",
    channelId: sales_channel_id ? Number(sales_channel_id) : null,
    scheme: fulfillment_strategy ? String(fulfillment_strategy) : null,
  };
}

export const isWithin = ({ from, to }: Period, day: number | null): boolean => day !== null && from <= day && day <= to;

/** The previous period, with as many days. */
export const beforeThat = ({ from, to }: Period): Period => ({ from: 2 * from - to - 1, to: from - 1 });

/** The periods of the points in a chart: days or months. */
export function pointsOf({ from, to }: Period, byMonth: boolean): (Period & { date: string })[] {
  const points = new Map<string, Period & { date: string }>();
  for (let day = from; day <= to; day += 1) {
    const date = byMonth ? `${dateOf(day).slice(0, 7)}-01` : dateOf(day);
    points.set(date, { date, from: points.get(date)?.from ?? day, to: day });
  }
  return [...points.values()];
}

/** The change in per cent; 100 if there was nothing before. */
export const trend = (now: number, before: number) =>
  before ? rounded(((now - before) / Math.abs(before)) * 100, 1) : now ? 100 : 0;

export const share = (part: number, whole: number) => (whole ? rounded((part / whole) * 100) : 0);

export function rounded(value: number, digits = 2) {
  const scale = 10 ** digits;
  return Math.round(value * scale) / scale;
}
