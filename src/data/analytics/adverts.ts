import { createSlice } from "@reduxjs/toolkit";
import type { SalesChannel } from "@/core/dictionaries";
import type { Query } from "@/core/requests/query";
import { asList, createThunk, withFields } from "@/core/requests/requests";
import type { AdvertsFilter } from "../filters/advertsFilter";
import { createRecords, type RecordsState } from "../lists/records";
import { type Asked, figuresSource, nothingAsked, takeLatest } from "../lists/takeLatest";
import type { Decimal } from "../orders/order";
import type { AnalyticsReport } from "./analyticsReport";

/** An advertising campaign on a marketplace. */
export type AdvertsCampaign = Record<CampaignFigure, Decimal | null> & {
  id: number;
  title: string;
  /** One of `AdvertsCampaignsStatuses`. */
  status: string;
  sales_channel_id: SalesChannel["id"];
  start_date: string | null;
  end_date: string | null;
  /** The marketplace's own id and type of the campaign, for `advertsCampaignLink`. */
  external_id: string | number;
  external_type: string;
  /** Its ABC class by turnover. */
  abc: string | null;
};

type CampaignFigure =
  | "profit"
  | "costs"
  | "turnover"
  | "orders_count"
  /** Costs in per cent of the turnover. */
  | "drr"
  | "views"
  | "clicks"
  | "ctr"
  | "cpc"
  | "cpa";

/** A page of the filtered list, or of the search for a text, which takes only the period from the filter. */
export const [getCampaigns, getCampaignsThunk] = createThunk<
  Query & { page: number; search?: string | null },
  AdvertsCampaign[],
  { advertising_campaigns: AdvertsCampaign[] }
>(
  "index/advertsCampaigns",
  (query) => ({ url: "~mobile/analytics/campaigns/list.json", params: query }),
  ({ advertising_campaigns }) => asList(advertising_campaigns),
);

export const [getAdvertsOverview, getAdvertsOverviewThunk] = createThunk<AdvertsFilter, AdvertsOverview>(
  "show/advertsOverview",
  (filter) => ({ url: "~mobile/analytics/campaigns.json", params: filter }),
  withFields("statistics", "trends", "charts"),
);

/** The list as a CSV file, with the same query but no page. */
export const [getCampaignsCsvReport, getCampaignsCsvReportThunk] = createThunk<Query, AnalyticsReport>(
  "index/advertsCampaignsCsv",
  (query) => ({ url: "~mobile/analytics/campaigns/list/csv_report.json", params: query }),
);

interface AdvertsOverview {
  statistics: AdvertsFigures;
  /** Changes since the previous period, in per cent. */
  trends: AdvertsFigures;
  charts: Record<
    | "adverts_orders"
    | "without_adverts_orders"
    | "costs"
    | "adverts_orders_count"
    | "without_adverts_orders_count"
    | "views"
    | "clicks"
    | "ctr",
    [date: string, value: number][]
  >;
  /** Whether the store has entered a valid API key for a marketplace's advertising. */
  has_adverts_valid_keys: boolean;
  has_adverts_data: boolean;
}

export type AdvertsFigures = typeof noFigures;

const noFigures = {
  total_orders: 0,
  adverts_orders: 0,
  without_adverts_orders: 0,
  total_orders_count: 0,
  adverts_orders_count: 0,
  without_adverts_orders_count: 0,
  costs: 0,
  profit: 0,
  drr: 0,
  views: 0,
  clicks: 0,
  ctr: 0,
};

interface AdvertsState extends RecordsState<AdvertsCampaign>, Asked {
  overview: AdvertsOverview;
}

declare module "@/core/state" {
  interface RootState {
    adverts: AdvertsState;
  }
}

const records = createRecords<AdvertsCampaign>("adverts", (state) => state.adverts, { apart: true });

const initialState = (): AdvertsState => ({
  ...records.initialState(),
  ...nothingAsked(),
  overview: {
    statistics: noFigures,
    trends: noFigures,
    charts: {
      adverts_orders: [],
      without_adverts_orders: [],
      costs: [],
      adverts_orders_count: [],
      without_adverts_orders_count: [],
      views: [],
      clicks: [],
      ctr: [],
    },
    has_adverts_valid_keys: false,
    has_adverts_data: false,
  },
});

export const { reducer: adverts } = createSlice({
  name: "adverts",
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    records.follow(builder, { pages: getCampaignsThunk });
    takeLatest(builder, getAdvertsOverviewThunk, (state, overview) => {
      state.overview = overview;
    });
  },
});

export const campaignsList = records.searchable({
  filter: ({ filters }) => filters.adverts,
  load: (page, filter) => getCampaigns({ page, ...filter }),
  find: (page, search, { grouping_date_period, from, to }) =>
    getCampaigns({ page, search, grouping_date_period, from, to }),
});

export const advertsOverview = figuresSource((state) => state.adverts, getAdvertsOverview, getAdvertsOverviewThunk);
