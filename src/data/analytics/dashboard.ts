import { createSlice } from "@reduxjs/toolkit";
import dayjs from "dayjs";
import type { SalesChannel } from "@/core/dictionaries";
import { createThunk } from "@/core/requests/requests";
import type { DashboardFilter } from "../filters/dashboardFilter";
import { lastWeek } from "../filters/period";
import { type Asked, figuresSource, nothingAsked, overtakeAll, takeLatest } from "../lists/takeLatest";
import { changesSales } from "./changesSales";

/** Both answers may have any of the top-level keys. Those that an answer lacks stay as they are. */
type DashboardAnswer = Partial<Dashboard>;

/** For a period without data a request's own parts may be null. They are emptied: those of the former period would be wrong. */
const withoutNulls =
  (...own: (keyof Dashboard)[]) =>
  (answer: DashboardAnswer): DashboardAnswer => {
    const given = Object.entries(answer).filter(([, value]) => value !== null);
    const empty = own.filter((name) => answer[name] === null).map((name) => [name, initialState[name]]);
    return Object.fromEntries([...given, ...empty]);
  };

export const [getDashboardOverview, getDashboardOverviewThunk] = createThunk<DashboardFilter, DashboardAnswer>(
  "index/dashboard/overview",
  (filter) => ({ url: "~mobile/analytics/dashboard/overview.json", params: filter }),
  withoutNulls("channels", "transactions", "totals", "products"),
);

export const [getDashboardDynamic, getDashboardDynamicThunk] = createThunk<DashboardFilter, DashboardAnswer>(
  "index/dashboard/dynamic",
  (filter) => ({ url: "~mobile/analytics/dashboard/dynamic.json", params: filter }),
  withoutNulls("charts", "previous_totals"),
);

/** A store's sales in a period and in the one before. Trends are changes in per cent. */
export interface Dashboard extends PeriodBefore {
  channels: DashboardChannel[];
  transactions: Transactions;
  /** The number of sold products without a cost price. */
  products: { cost_price_count: number };
  has_data: boolean;
  charts: Record<DashboardChart, DashboardSeries>;
  totals: OrderTotals;
  previous_totals: OrderTotals;
}

/** The first and last day of the previous period, as "YYYY-MM-DD". */
interface PeriodBefore {
  previous_from: string;
  previous_to: string;
}

export interface DashboardChannel {
  sales_channel_id: SalesChannel["id"] | string;
  title: string;
  /** Its share of all sales. */
  percent: number;
  trend: number;
}

interface DashboardSeries {
  current_period: [date: string, value: number][];
  /** Each point is drawn at the date of the current period's point with the same index. */
  previous_period: [date: string, value: number][];
}

const flows = [
  "total_sale",
  "total_main_with_additional_costs",
  "total_additional_costs",
  "total_profit",
  "price",
  "cost_price",
  "commission",
  "acquiring",
  "logistic",
  "fulfillment",
  "promotion",
  "penalties",
  "compensation",
  "unknown",
] as const;

const moreFigures = [
  /** The change of the profit since the previous period, in money. */
  "total_profit_amount",
  "total_sales_percent",
  "total_main_with_additional_costs_percent",
  "total_additional_costs_percent",
  "total_profit_percent",
  "cost_price_count",
] as const;

const outcomes = ["", "delivered_", "returned_", "cancelled_", "purchase_"] as const;
const measures = ["price", "count", "quantity"] as const;

type Flow = (typeof flows)[number];
type Outcome = (typeof outcomes)[number];
type Measure = (typeof measures)[number];
type Indicator = `${Outcome}${Measure}_total`;

export type DashboardChart = `${Outcome}${Measure}`;
export type Transactions = Record<WithTrend<Flow> | (typeof moreFigures)[number], number>;
/** In money, orders and pieces. "purchase" is the percentage of closed orders that were delivered. */
export type OrderTotals = Record<WithTrend<Indicator>, number>;

type WithTrend<Name extends string> = Name | `${Name}_trend`;

type DashboardState = Dashboard &
  Asked & {
    /** The previous period in the answer of the dynamics. Without one they use the overview's. */
    dynamicBefore?: PeriodBefore;
  };

declare module "@/core/state" {
  interface RootState {
    dashboard: DashboardState;
  }
}

const charts = outcomes.flatMap((outcome) => measures.map((measure): DashboardChart => `${outcome}${measure}`));
const totals = filled(withTrends(charts.map((chart): Indicator => `${chart}_total`)), 0);

const initialState: DashboardState = {
  channels: [],
  transactions: filled([...withTrends(flows), ...moreFigures], 0),
  products: { cost_price_count: 0 },
  has_data: false,
  charts: filled(charts, { current_period: [], previous_period: [] }),
  totals,
  previous_totals: totals,
  previous_from: dayjs(lastWeek.from).subtract(7, "day").format("YYYY-MM-DD"),
  previous_to: dayjs(lastWeek.from).subtract(1, "day").format("YYYY-MM-DD"),
  ...nothingAsked(),
};

export const { reducer: dashboard } = createSlice({
  name: "dashboard",
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    takeLatest(builder, getDashboardOverviewThunk, (state, answer) => {
      Object.assign(state, answer);
    });
    takeLatest(builder, getDashboardDynamicThunk, (state, { previous_from, previous_to, ...answer }) => {
      Object.assign(state, answer);
      state.dynamicBefore = previous_from && previous_to ? { previous_from, previous_to } : undefined;
    });
    builder.addMatcher(changesSales, overtakeAll);
  },
});

export const dashboardOverview = figuresSource(
  (state) => state.dashboard,
  getDashboardOverview,
  getDashboardOverviewThunk,
);
export const dashboardDynamic = figuresSource(
  (state) => state.dashboard,
  getDashboardDynamic,
  getDashboardDynamicThunk,
);

function withTrends<Name extends string>(names: readonly Name[]): WithTrend<Name>[] {
  return names.flatMap((name): WithTrend<Name>[] => [name, `${name}_trend`]);
}

function filled<Name extends string, Value>(names: readonly Name[], value: Value): Record<Name, Value> {
  return Object.fromEntries(names.map((name) => [name, value])) as Record<Name, Value>;
}
