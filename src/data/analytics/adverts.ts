import { createSlice } from "@reduxjs/toolkit";
import type { SalesChannel } from "@/core/dictionaries";
import type { Query } from "@/core/query";
import { createThunk } from "@/core/requests";
import { checkAuthorizationFailure, logout } from "@/core/session";
import type { RootState } from "@/core/state";
import type { AdvertsFilter } from "../filters/advertsFilter";
import { noteNoAccess } from "../lists/noteNoAccess";
import { createSide } from "../lists/pagedList";
import { takeLatest } from "../lists/takeLatest";
import type { Decimal } from "../orders/order";
import type { AnalyticsReport } from "./analyticsReport";

/** Advertising of the store's products on a marketplace. */
export type AdvertsCampaign = Record<CampaignFigure, Decimal | null> & {
  id: number;
  title: string;
  /** One of `AdvertsCampaignsStatuses`. */
  status: string;
  sales_channel_id: SalesChannel["id"];
  start_date: string | null;
  end_date: string | null;
  /** What it is called on the marketplace: see `advertsCampaignLink`. */
  external_id: string | number;
  external_type: string;
  /** Its class by what its orders come to. */
  abc: string | null;
};

type CampaignFigure =
  | "profit"
  | "costs"
  | "turnover"
  | "orders_count"
  /** Costs in per cent of what the orders come to. */
  | "drr"
  | "views"
  | "clicks"
  | "ctr"
  | "cpc"
  | "cpa";

/** A page of campaigns: found by a text in a period, or chosen by the whole filter. */
export const [getCampaigns, getCampaignsThunk] = createThunk<
  Query & { page: number; search?: string | null },
  { advertising_campaigns: AdvertsCampaign[] }
>("index/advertsCampaigns", (query) => ({ url: "~mobile/analytics/campaigns/list.json", params: query }));

export const [getAdvertsOverview, getAdvertsOverviewThunk] = createThunk<AdvertsFilter, AdvertsOverview>(
  "show/advertsOverview",
  (filter) => ({ url: "~mobile/analytics/campaigns.json", params: filter }),
);

/** The whole list as a table, chosen like the list itself. */
export const [getCampaignsCsvReport, getCampaignsCsvReportThunk] = createThunk<Query, AnalyticsReport>(
  "index/advertsCampaignsCsv",
  (query) => ({ url: "~mobile/analytics/campaigns/list/csv_report.json", params: query }),
);

interface AdvertsOverview {
  statistics: AdvertsFigures;
  /** Changes against the period before, in per cent. */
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
  /** The store gave the platform a marketplace's advertising key. */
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

const side = createSide<AdvertsCampaign>();
const browsed = side({ records: "campaigns", nextPage: "nextPage", lastPage: "lastPage" });
const found = side({
  records: "searchCampaigns",
  nextPage: "searchNextPage",
  lastPage: "lastPageSearch",
  query: "search",
});

type AdvertsState = typeof browsed.state &
  typeof found.state & {
    overview: AdvertsOverview;
    /** The user may not see the store's advertising. */
    noAccess: boolean;
  };

declare module "@/core/state" {
  interface RootState {
    adverts: AdvertsState;
  }
}

const initialState = (): AdvertsState => ({
  ...browsed.initialState(),
  ...found.initialState(),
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
  noAccess: false,
});

const slice = createSlice({
  name: "adverts",
  initialState,
  reducers: {
    resetCampaigns: (state) => browsed.reset(state),
    resetSearchCampaigns: (state) => found.reset(state),
  },
  extraReducers: (builder) => {
    takeLatest(builder, getAdvertsOverviewThunk, (state, overview) => {
      state.overview = overview;
      state.noAccess = false;
    });
    builder
      .addCase(getCampaignsThunk.pending, (state, { meta: { arg } }) => (arg.search ? found : browsed).ask(state, arg))
      .addCase(getCampaignsThunk.fulfilled, (state, { payload: { advertising_campaigns: rows }, meta: { arg } }) => {
        if (arg.search) found.take(state, arg, rows, arg.search);
        else browsed.take(state, arg, rows);
        state.noAccess = false;
      })
      .addCase(getAdvertsOverviewThunk.rejected, noteNoAccess)
      .addCase(getCampaignsThunk.rejected, noteNoAccess)
      .addCase(logout, initialState)
      .addCase(checkAuthorizationFailure, initialState);
  },
});

export const { reducer: adverts } = slice;
export const { resetCampaigns, resetSearchCampaigns } = slice.actions;

export const campaignsSelectors = browsed.adapter.getSelectors((state: RootState) => state.adverts.campaigns);
export const searchCampaignsSelectors = found.adapter.getSelectors((state: RootState) => state.adverts.searchCampaigns);
