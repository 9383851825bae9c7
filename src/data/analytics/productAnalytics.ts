import { createSlice } from "@reduxjs/toolkit";
import type { SalesChannel } from "@/core/dictionaries";
import type { Query } from "@/core/requests/query";
import { asList, createThunk, withFields } from "@/core/requests/requests";
import type { Product, Variant } from "../catalogue/product";
import { updateVariantThunk } from "../catalogue/variants";
import type { Period } from "../filters/period";
import type { ProductAnalyticsFilter, ProductAnalyticsSort } from "../filters/productAnalyticsFilter";
import { createRecords, type RecordsState } from "../lists/records";
import { type Asked, figuresSource, nothingAsked, overtakeAll, takeLatest } from "../lists/takeLatest";
import type { Decimal } from "../orders/order";
import type { AnalyticsReport } from "./analyticsReport";
import { changesSales } from "./changesSales";
import type { AttentionZone } from "./presets";

/** The part of the filter that also applies to the overview. */
type ProductAnalyticsOverviewFilter = Period &
  Pick<ProductAnalyticsFilter, "sales_channel_id" | "fulfillment_strategy">;

/** A product's sales, costs and classes in a period. */
export type ProductInAnalytics = ProductFigures & {
  product_group_id: number;
  /** Missing if the product is sold on a marketplace, but isn't in the store's catalogue. */
  product_id?: Product["id"] | null;
  variant_id: Variant["id"];
  title: string;
  image?: string | null;
  sales_channel_ids: SalesChannel["id"][];
  fulfillment_strategies: string[];
  abc_sales_volumes: ClassLetters;
  abcd_profit: ClassLetters;
  xyz_analysis: ClassLetters;
};

/** One or several letters; "-" or null for none. */
type ClassLetters = string | string[] | null;

export type ProductFigures = Record<ProductAnalyticsSort, Decimal | null>;

export interface ProductAnalyticsTotals {
  /** The number of products without a cost price. */
  price_statistics_with_filters: number;
  totals: ProductFigures;
}

export const [getProductAnalyticsOverview, getProductAnalyticsOverviewThunk] = createThunk<
  ProductAnalyticsOverviewFilter,
  ProductAnalyticsOverview
>(
  "show/productAnalytics",
  (filter) => ({ url: "~mobile/analytics/products.json", params: filter }),
  withFields("count_statistics"),
);

/** A page of the filtered list, or of the search for a text, which takes only the period from the filter. */
export const [getProductsList, getProductsListThunk] = createThunk<
  Query & { page: number; search?: string | null },
  ProductInAnalytics[]
>("index/productAnalyticsList", (query) => ({ url: "~mobile/analytics/products/list.json", params: query }), asList);

export const [getProductTotals, getProductTotalsThunk] = createThunk<ProductAnalyticsFilter, ProductAnalyticsTotals>(
  "index/getProductTotals",
  (filter) => ({ url: "~mobile/analytics/products/list/totals.json", params: filter }),
);

export const [getProductAttentionZoneCount, getProductAttentionZoneCountThunk] = createThunk<
  ProductAnalyticsOverviewFilter & { attention_zones: AttentionZone[] },
  AttentionZoneCount[]
>(
  "index/getProductAttentionZoneCount",
  (data) => ({
    url: "~mobile/analytics/products/attention_zones.json",
    method: "POST",
    onlyAsks: true,
    data,
  }),
  asList,
);

/** The list as a CSV file, with the same query but no page. */
export const [getProductsInAnalyticsCsvReport, getProductsInAnalyticsCsvReportThunk] = createThunk<
  Query,
  AnalyticsReport
>("index/productAnalyticsListCsv", (query) => ({
  url: "~mobile/analytics/products/list/csv_report.json",
  params: query,
}));

interface ProductAnalyticsOverview {
  /** All products of the period, and how many of them were sold. */
  count_statistics: { count_total: number; count_sales_total: number };
  statistics: { sales: number; costs: number; profit: number } | null;
  trends: { sales: number; costs: number; profit: number } | null;
  total: number;
  /** The number of products without a cost price. */
  price_statistics_with_filters: number;
  has_products_analytics_data: boolean;
}

/** The answer may leave out zones without products. */
interface AttentionZoneCount {
  id: AttentionZone["id"];
  count: number;
}

interface ProductAnalyticsState extends RecordsState<ProductInAnalytics>, Asked {
  overview: ProductAnalyticsOverview;
  productTotals: ProductAnalyticsTotals | null;
  attentionZoneCounts: AttentionZoneCount[];
  /** Variants that got their first cost price in the app, until the server has recalculated their figures. */
  changedCostIds: Variant["id"][];
}

declare module "@/core/state" {
  interface RootState {
    productAnalytics: ProductAnalyticsState;
  }
}

const records = createRecords("productAnalytics", (state) => state.productAnalytics, {
  selectId: (row: ProductInAnalytics) => row.product_group_id,
  apart: true,
});

const initialState = (): ProductAnalyticsState => ({
  ...records.initialState(),
  ...nothingAsked(),
  overview: {
    count_statistics: { count_total: 0, count_sales_total: 0 },
    statistics: { sales: 0, costs: 0, profit: 0 },
    trends: { sales: 0, costs: 0, profit: 0 },
    total: 0,
    price_statistics_with_filters: 0,
    has_products_analytics_data: false,
  },
  productTotals: null,
  attentionZoneCounts: [],
  changedCostIds: [],
});

export const { reducer: productAnalytics } = createSlice({
  name: "productAnalytics",
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    records.follow(builder, { pages: getProductsListThunk });
    takeLatest(builder, getProductAnalyticsOverviewThunk, (state, overview) => {
      state.overview = overview;
    });
    takeLatest(builder, getProductTotalsThunk, (state, totals) => {
      state.productTotals = totals;
    });
    takeLatest(builder, getProductAttentionZoneCountThunk, (state, counts) => {
      state.attentionZoneCounts = counts;
    });
    builder
      .addCase(updateVariantThunk.fulfilled, (state, { payload: { id, cost_price } }) => {
        const row = Object.values(state.records).find(({ variant_id }) => variant_id === id);
        if (row && !hasCostPrice(row) && Number(cost_price) > 0 && !state.changedCostIds.includes(id)) {
          state.changedCostIds.push(id);
        }
      })
      .addMatcher(changesSales, overtakeAll)
      .addMatcher(getProductsListThunk.fulfilled.match, (state, { payload }) => {
        const known = new Set(payload.filter(hasCostPrice).map(({ variant_id }) => variant_id));
        state.changedCostIds = state.changedCostIds.filter((id) => !known.has(id));
      });
  },
});

export const productsInAnalyticsList = records.searchable({
  filter: ({ filters }) => filters.productAnalytics,
  load: (page, filter) => getProductsList({ page, ...filter }),
  find: (page, search, { grouping_date_period, from, to }) =>
    getProductsList({ page, search, grouping_date_period, from, to }),
});

export const productAnalyticsOverview = figuresSource(
  (state) => state.productAnalytics,
  getProductAnalyticsOverview,
  getProductAnalyticsOverviewThunk,
);
export const productTotals = figuresSource((state) => state.productAnalytics, getProductTotals, getProductTotalsThunk);
export const attentionZoneCounts = figuresSource(
  (state) => state.productAnalytics,
  getProductAttentionZoneCount,
  getProductAttentionZoneCountThunk,
);

/** 0 means that no cost price was entered. Null means that no piece was sold, whether there is one or not. */
const hasCostPrice = ({ cost_price_total }: ProductInAnalytics) =>
  cost_price_total === null || Number(cost_price_total) !== 0;
