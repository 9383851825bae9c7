/*
 * Keeps the filters of all lists in one slice of the state, with actions to replace, merge or
 * reset them and selectors for parts of them. A filter's name is its key in both the state and the
 * defaults, so one reducer can serve any list. Default periods are computed from the clock but
 * stored as plain dates, and `today` records the day they belong to, by which renewPeriods
 * recognizes them later. The selectors return their former object while the picked values are the
 * same, even though each setter replaces the filter.
 */
import { createSlice, type PayloadAction, type UnknownAction } from "@reduxjs/toolkit";
import type { RootState } from "@/core/state";
import { isAverageOrTotalField, replaceTotalOrAveragePrefix } from "../analytics/averageOrTotalFields";
import { createSteadySelector } from "../lists/createSteadySelector";
import { type AdvertsFilter, advertsDefaults } from "./advertsFilter";
import { type DashboardFilter, dashboardDefaults } from "./dashboardFilter";
import { type DeficitProductsFilter, deficitProductsDefaults } from "./deficitProductsFilter";
import { type DialogsFilter, dialogsDefaults } from "./dialogsFilter";
import { type FeedbacksFilter, feedbacksDefaults } from "./feedbacksFilter";
import { type FeedbacksProductsRatingFilter, feedbacksProductsRatingDefaults } from "./feedbacksProductsRatingFilter";
import { type OrdersFilter, ordersDefaults } from "./ordersFilter";
import { type Period, today, weekUntil } from "./period";
import { type ProductAnalyticsFilter, productAnalyticsDefaults } from "./productAnalyticsFilter";
import { type ProductsFilter, productsDefaults } from "./productsFilter";
import { type SuppliesFilter, suppliesDefaults } from "./suppliesFilter";
import { type TasksFilter, tasksDefaults } from "./tasksFilter";

/**
 * The values must equal the keys of Filters, because setFilter and resetFilter use them to index
 * the state and the defaults.
 */
export const FiltersNames = {
  Orders: "orders",
  Tasks: "tasks",
  Products: "products",
  Dialogs: "dialogs",
  Dashboard: "dashboard",
  DeficitProducts: "deficitProducts",
  Supplies: "supplies",
  Adverts: "adverts",
  ProductAnalytics: "productAnalytics",
  Feedbacks: "feedbacks",
  FeedbacksProductsRating: "feedbacksProductsRating",
} as const;
export type FiltersNames = (typeof FiltersNames)[keyof typeof FiltersNames];

/** The filter and sorting of each list. Most of it is sent to the server as it is. */
export type Filters = {
  orders: OrdersFilter;
  tasks: TasksFilter;
  products: ProductsFilter;
  dialogs: DialogsFilter;
  dashboard: DashboardFilter;
  deficitProducts: DeficitProductsFilter;
  supplies: SuppliesFilter;
  adverts: AdvertsFilter;
  productAnalytics: ProductAnalyticsFilter;
  feedbacks: FeedbacksFilter;
  feedbacksProductsRating: FeedbacksProductsRatingFilter;
};

interface FiltersState extends Filters {
  /** The day for which the default periods were computed. */
  today: string;
}

/**
 * Adds the slice to the type of the root state. The selectors below read it as `filters`, so the
 * reducer must be mounted under that key.
 */
declare module "@/core/state" {
  interface RootState {
    filters: FiltersState;
  }
}

/**
 * Refers to the default objects themselves, not to copies, so that getters among them, such as the
 * period of productAnalytics, still follow the clock whenever they are read.
 */
export const filtersDefaults: Filters = {
  orders: ordersDefaults,
  tasks: tasksDefaults,
  products: productsDefaults,
  dialogs: dialogsDefaults,
  dashboard: dashboardDefaults,
  deficitProducts: deficitProductsDefaults,
  supplies: suppliesDefaults,
  adverts: advertsDefaults,
  productAnalytics: productAnalyticsDefaults,
  feedbacks: feedbacksDefaults,
  feedbacksProductsRating: feedbacksProductsRatingDefaults,
};

/**
 * A function, so the dates are computed when a store first needs its state, not when the module
 * loads. Copying each filter by spread calls the getters of the defaults and stores their results
 * as plain strings.
 */
const initialState = (): FiltersState => {
  const filters = Object.entries(filtersDefaults).map(([name, filter]) => [name, { ...filter }]);
  return { ...(Object.fromEntries(filters) as Filters), today: today() };
};

interface FilterChange<Name extends FiltersNames> {
  filtersName: Name;
  filterObject: Filters[Name];
}

interface FilterReset<Name extends FiltersNames> {
  filterName: Name;
  /** The keys whose values are kept. */
  excludedKeys?: readonly (keyof Filters[Name] & string)[];
}

/**
 * The loose form of FilterReset, for use inside the reducer, where Object.entries gives the keys
 * as plain strings.
 */
type Reset = { filterName: FiltersNames; excludedKeys?: readonly string[] };
type ProductAnalyticsChange = Partial<ProductAnalyticsFilter>;

// Lists load again whenever their filter is a new object. So every change creates one, even if the values are the same.
const slice = createSlice({
  name: "filters",
  initialState,
  reducers: {
    /** Moves the periods that still have their default, the last seven days, on to today. */
    renewPeriods: {
      // The clock is read here, before the reducer runs, so the reducer depends on nothing but the
      // state and the action.
      prepare: () => ({ payload: today() }),
      reducer(state, { payload: day }: PayloadAction<string>) {
        // The week that was the default on the recorded day. With `today` at 2026-05-10 it runs
        // from 2026-05-04 to 2026-05-10.
        const former = weekUntil(state.today);
        for (const filter of [state.dashboard, state.productAnalytics, state.adverts]) {
          // Both ends must match, so a period that shares just one of them with the default stays.
          // For the day 2026-05-12 a match becomes 2026-05-06 to 2026-05-12. On an unchanged day
          // the same strings are assigned, which Immer doesn't treat as a change, so the lists
          // don't load again.
          if (filter.from === former.from && filter.to === former.to) Object.assign(filter, weekUntil(day));
        }
        // Must come after the comparison, which needs the former day, and must not be skipped, or
        // the next renewal would look for the wrong week.
        state.today = day;
      },
    },
    // Replaces the whole filter: keys that filterObject lacks are not filled in from the defaults.
    // The other filters keep their identity, so their lists don't load again.
    setFilter: (state, { payload }: PayloadAction<FilterChange<FiltersNames>>) => ({
      ...state,
      [payload.filtersName]: { ...payload.filterObject },
    }),
    resetFilter(state, { payload }: PayloadAction<FiltersNames | Reset>) {
      const { filterName, excludedKeys = [] }: Reset = typeof payload === "string" ? { filterName: payload } : payload;
      // Takes the kept values from the present state. With no excluded keys nothing is kept, and
      // the result is a copy of the defaults.
      const kept = Object.entries(state[filterName]).filter(([key]) => excludedKeys.includes(key));
      // The defaults are spread first, so kept values overwrite them without changing the order of
      // the keys. The spread also reads the period getters, so a period that isn't kept becomes
      // the week up to the current day.
      return { ...state, [filterName]: { ...filtersDefaults[filterName], ...Object.fromEntries(kept) } };
    },
    /** Keys that the payload leaves out are reset to their defaults. */
    setOrdersFilter(state, { payload }: PayloadAction<Partial<OrdersFilter>>) {
      state.orders = { ...ordersDefaults, ...payload };
    },
    /** Keys that the payload leaves out keep their values. */
    setProductAnalyticsFilter: {
      // A function is called here with the defaults and only its result is dispatched, so the
      // action carries plain data.
      prepare: (
        change:
          | ProductAnalyticsChange
          | ((defaults: { initialState: ProductAnalyticsFilter }) => ProductAnalyticsChange),
      ) => ({
        payload: typeof change === "function" ? change({ initialState: productAnalyticsDefaults }) : change,
      }),
      reducer(state, { payload }: PayloadAction<ProductAnalyticsChange>) {
        const filter = { ...state.productAnalytics, ...payload };
        // Compares the merged filter with the state before the change, so a new sort_by sent along
        // with the new mode is converted too: "margin_total" with is_average 1 becomes
        // "margin_average". If the mode stays the same, sort_by is taken as given.
        if (filter.is_average !== state.productAnalytics.is_average && isAverageOrTotalField(filter.sort_by)) {
          filter.sort_by = replaceTotalOrAveragePrefix(filter.sort_by, filter.is_average);
        }
        state.productAnalytics = filter;
      },
    },
  },
});

export const { reducer: filters } = slice;
export const { renewPeriods, setOrdersFilter, setProductAnalyticsFilter } = slice.actions;
/**
 * The slice's own type would accept the filter of one list under the name of another. This
 * signature ties filterObject to filtersName.
 */
export const setFilter: <Name extends FiltersNames>(change: FilterChange<Name>) => UnknownAction =
  slice.actions.setFilter;
/**
 * Accepts a bare name, which keeps nothing, or an object whose excludedKeys must be keys of the
 * named filter.
 */
export const resetFilter: <Name extends FiltersNames>(filter: Name | FilterReset<Name>) => UnknownAction =
  slice.actions.resetFilter;

export const productAnalyticsRangeFiltersSelector = createSteadySelector(
  [({ filters }: RootState) => filters.productAnalytics],
  pickPeriod,
);
export const advertsCampaignsRangeFiltersSelector = createSteadySelector(
  [({ filters }: RootState) => filters.adverts],
  pickPeriod,
);
/** The part of the filter that the overview uses. The rest is for the list only. */
export const productAnalyticsOverviewFiltersSelector = createSteadySelector(
  [({ filters }: RootState) => filters.productAnalytics],
  (filter) => ({
    ...pickPeriod(filter),
    sales_channel_id: filter.sales_channel_id,
    fulfillment_strategy: filter.fulfillment_strategy,
  }),
);

/**
 * A function declaration is hoisted, which the selectors above rely on: they receive it while the
 * module is still loading. It builds a new object with just these three keys, even if the argument
 * has more.
 */
function pickPeriod({ grouping_date_period, from, to }: Period): Period {
  return { grouping_date_period, from, to };
}
