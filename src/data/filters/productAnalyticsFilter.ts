/*
 * Defines the filter of product analytics, the fields it can sort by, and its defaults. The period
 * lies flat among the other keys, so code that handles a Period can take the whole filter. Default
 * dates follow the clock, while a copy made by spread keeps the dates of its moment. The mode in
 * `is_average` also decides which sort fields are offered.
 */
import type { SalesChannel } from "@/core/dictionaries";
import { formatString, strings } from "@/texts/strings";
import type { SalesSchema } from "../analytics/analyticsChannels";
import { toProductInAnalyticsField, toVisibleFields } from "../analytics/averageOrTotalFields";
import type { DemandClass, ProfitClass, SalesClass } from "../catalogue/productClasses";
import { SortTypes } from "../lists/sortTypes";
import { lastWeek, type Period } from "./period";

/**
 * Several fields come in pairs that end in "_total" and "_average", and a change of mode can swap
 * one for the other. The values, not the keys, are what the filter stores, and the two can differ:
 * FULFILLMENT_DELIVERY_TOTAL is "fulfillment_total".
 */
export const ProductAnalyticsSort = {
  MARGINALITY: "marginality",
  COSTS_TOTAL: "costs_total",
  COSTS_AVERAGE: "costs_average",
  COST_PRICE_TOTAL: "cost_price_total",
  COST_PRICE_AVERAGE: "cost_price_average",
  DELIVERED_ORDERS_TOTAL: "delivered_orders_total",
  DELIVERED_ORDERS_COUNT: "delivered_orders_count",
  DELIVERED_ORDERS_AVERAGE: "delivered_orders_average",
  RETURNED_ORDERS_TOTAL: "returned_orders_total",
  RETURNED_ORDERS_COUNT: "returned_orders_count",
  CANCELLED_ORDERS_TOTAL: "cancelled_orders_total",
  CANCELLED_ORDERS_COUNT: "cancelled_orders_count",
  DELIVERED_ORDERS_PERCENT: "delivered_orders_percent",
  MARGIN_TOTAL: "margin_total",
  MARGIN_AVERAGE: "margin_average",
  DELIVERY_TOTAL: "delivery_total",
  DELIVERY_AVERAGE: "delivery_average",
  REVERSE_DELIVERY_TOTAL: "reverse_delivery_total",
  REVERSE_DELIVERY_AVERAGE: "reverse_delivery_average",
  FULFILLMENT_DELIVERY_TOTAL: "fulfillment_total",
  FULFILLMENT_DELIVERY_AVERAGE: "fulfillment_average",
  ACQUIRING_DELIVERY_TOTAL: "acquiring_total",
  ACQUIRING_DELIVERY_AVERAGE: "acquiring_average",
  PROMOTION_TOTAL: "promotion_total",
  PROMOTION_AVERAGE: "promotion_average",
  COMMISSION_TOTAL: "commission_total",
  COMMISSION_AVERAGE: "commission_average",
  PENALTIES_TOTAL: "penalties_total",
  PENALTIES_AVERAGE: "penalties_average",
} as const;
export type ProductAnalyticsSort = (typeof ProductAnalyticsSort)[keyof typeof ProductAnalyticsSort];

export type ProductAnalyticsFilter = Period & {
  sales_channel_id: SalesChannel["id"] | null;
  fulfillment_strategy: SalesSchema;
  abc_sales_volumes: SalesClass[];
  abcd_profit: ProfitClass[];
  xyz_analysis: DemandClass[];
  /** 1 for averages per piece, 0 for sums. */
  is_average: 0 | 1;
  search: string | null;
  sort_by: ProductAnalyticsSort;
  order: SortTypes;
};

export const productAnalyticsDefaults: ProductAnalyticsFilter = {
  sales_channel_id: null,
  fulfillment_strategy: null,
  abc_sales_volumes: [],
  abcd_profit: [],
  xyz_analysis: [],
  is_average: 0,
  grouping_date_period: lastWeek.grouping_date_period,
  // A getter, because a plain property would keep the date on which the module was loaded. Whoever
  // stores the defaults has to copy them, as a spread does, to get fixed dates.
  get from() {
    return lastWeek.from;
  },
  get to() {
    return lastWeek.to;
  },
  search: null,
  sort_by: ProductAnalyticsSort.DELIVERED_ORDERS_TOTAL,
  order: SortTypes.DESC,
};

/**
 * The title is looked up by the listed field, while the id is that field converted for the mode.
 * So the same row keeps its title in both modes, and its id is what goes into sort_by. The
 * currency is filled into the title.
 */
export const getProductAnalyticsSorts = (isAverage: ProductAnalyticsFilter["is_average"], currency: string) =>
  toVisibleFields(Object.values(ProductAnalyticsSort)).map((field) => ({
    id: toProductInAnalyticsField(field, isAverage),
    title: formatString(strings.productAnalytics.sortFields[field], currency),
  }));
