/*
 * Checks the reducer of the filters together with hasFilters, which tells whether a filter differs
 * from its defaults in a way that counts. Most cases are rows of a table: a list of actions goes
 * through a fresh store, and the resulting state is compared with the defaults plus the expected
 * differences. The remaining tests watch object identity, on which reloading and rendering depend,
 * and the passing of midnight under a fake clock.
 */
import { configureStore } from "@reduxjs/toolkit";
import { hasFilters } from "../lists/hasFilters";
import {
  type Filters,
  FiltersNames,
  filters,
  filtersDefaults,
  productAnalyticsOverviewFiltersSelector,
  renewPeriods,
  resetFilter,
  setFilter,
  setOrdersFilter,
  setProductAnalyticsFilter,
} from "./filters";
import { DATE_FILTERS_KEYS } from "./period";

const { orders, tasks, products, productAnalytics, dashboard } = filtersDefaults;
/**
 * These are 31 days, so they can't coincide with the default period of seven days, whatever the
 * date of the test run.
 */
const march = { from: "2026-03-01", to: "2026-03-31" };

const createStore = () => configureStore({ reducer: { filters } });
type Action = Parameters<ReturnType<typeof createStore>["dispatch"]>[0];

/**
 * Runs the actions in order on a store of its own, so no case sees the changes of another.
 */
function dispatchAll(...actions: Action[]): Filters {
  const { dispatch, getState } = createStore();
  for (const action of actions) dispatch(action);
  return getState().filters;
}

describe("hasFilters", () => {
  test.each(Object.entries(filtersDefaults))("the defaults of %s don't count as a filter", (_name, filter) => {
    expect(hasFilters(filter)).toBe(false);
  });

  // Removes the key itself, which is not the same as the default `view_id: undefined`. With status
  // "open", the filter that has the key counts as filtered, and the one without it doesn't.
  const { view_id: _, ...withoutView } = orders;
  // The calls of hasFilters run while this table is built. The test below merely compares their
  // results.
  const cases: [what: string, filtered: boolean, expected: boolean][] = [
    ["a chosen view", hasFilters({ ...orders, status: "open" }), true],
    ["a chosen view that is ignored", hasFilters({ ...orders, status: "open" }, ["status", "view_id"]), false],
    ["a list filled and emptied again", hasFilters({ ...orders, custom_status: [] }), false],
    ["a filled list", hasFilters({ ...orders, custom_status: ["new"] }), true],
    ["an absent key", hasFilters({ ...withoutView, status: "open" } as typeof orders), false],
    ["availability", hasFilters({ ...products, a: ["f"] }), true],
    ["conditions of a task type", hasFilters({ ...tasks, params: { completed: false } }), true],
    ["another period", hasFilters({ ...productAnalytics, ...march }), true],
    ["another period that is ignored", hasFilters({ ...productAnalytics, ...march }, DATE_FILTERS_KEYS), false],
    [
      "a class where only the channel counts",
      hasFilters({ ...productAnalytics, abcd_profit: ["A"] }, [], ["sales_channel_id"]),
      false,
    ],
    [
      "a channel where only the channel counts",
      hasFilters({ ...productAnalytics, sales_channel_id: 7 }, [], ["sales_channel_id"]),
      true,
    ],
  ];
  test.each(cases)("%s", (_what, filtered, expected) => {
    expect(filtered).toBe(expected);
  });
});

describe("setters", () => {
  const changes: [rule: string, actions: Action[], expected: Partial<Filters>][] = [
    [
      "a new view of the orders resets all other filters",
      [setOrdersFilter({ status: "open", custom_status: ["new"] }), setOrdersFilter({ deleted: true })],
      { orders: { ...orders, deleted: true } },
    ],
    [
      "a reset keeps what it is told to keep, in its place",
      [
        setProductAnalyticsFilter({ ...march, is_average: 1, sales_channel_id: 7 }),
        resetFilter({ filterName: FiltersNames.ProductAnalytics, excludedKeys: DATE_FILTERS_KEYS }),
      ],
      { productAnalytics: { ...productAnalytics, ...march } },
    ],
    [
      "a reset by name keeps nothing",
      [
        setFilter({ filtersName: FiltersNames.Dashboard, filterObject: { ...dashboard, ...march } }),
        resetFilter(FiltersNames.Dashboard),
      ],
      { dashboard },
    ],
  ];
  test.each(changes)("%s", (_rule, actions, expected) => {
    const state = dispatchAll(...actions);
    // The state also has `today`, which the defaults lack, so the match has to allow extra keys.
    // Filters that a case doesn't mention must still equal their defaults.
    expect(state).toMatchObject({ ...filtersDefaults, ...expected });
    // Object equality ignores the order of keys, so it is checked separately: a reset that put the
    // kept keys last would pass the line above and fail here.
    expect(Object.keys(state.productAnalytics)).toEqual(Object.keys(productAnalytics));
  });

  // Each change is a separate action, because the outcome depends on the mode before it. In the
  // first case the second action switches is_average from 0 to 1 and finds "costs_total" in the
  // state, which becomes "costs_average". In the case without a change of mode, the second action
  // finds 1 already set and leaves "costs_total" alone.
  const sorts: [rule: string, changes: Parameters<typeof setProductAnalyticsFilter>[0][], sort: string][] = [
    ["sums become averages", [{ sort_by: "costs_total" }, { is_average: 1 }], "costs_average"],
    ["also when chosen together", [{ is_average: 1, sort_by: "margin_total" }], "margin_average"],
    ["and sums again", [{ is_average: 1, sort_by: "cost_price_total" }, { is_average: 0 }], "cost_price_total"],
    ["what has no pair stays", [{ is_average: 1 }], "delivered_orders_total"],
    [
      "without a change of mode all stays",
      [{ is_average: 1 }, { is_average: 1, sort_by: "costs_total" }],
      "costs_total",
    ],
    [
      "defaults are at hand",
      [{ sort_by: "costs_total" }, ({ initialState }) => ({ sort_by: initialState.sort_by })],
      "delivered_orders_total",
    ],
  ];
  test.each(sorts)("sorting of products: %s", (_rule, steps, sort) => {
    expect(dispatchAll(...steps.map((step) => setProductAnalyticsFilter(step))).productAnalytics.sort_by).toBe(sort);
  });

  test("every change creates a new object, so that the list loads again", () => {
    const { dispatch, getState } = createStore();
    const seen = new Set<unknown>([getState().filters.orders]);
    // Passes the very object that is in the store, so the test fails if setFilter stores its
    // payload without copying it.
    const same = () => ({ filtersName: FiltersNames.Orders, filterObject: getState().filters.orders });
    // These are functions so that each action is made after the previous one was dispatched, and
    // `same` reads the current state.
    for (const change of [() => setFilter(same()), () => resetFilter("orders"), () => setOrdersFilter({})]) {
      dispatch(change());
      seen.add(getState().filters.orders);
    }
    // The set compares by identity: the initial object and one new object for each of the three
    // changes.
    expect(seen.size).toBe(4);
  });
});

test("the overview's part of the product filter stays the same object until its own values change", () => {
  const { dispatch, getState } = createStore();
  // The store has nothing but the filters, which is less than the selector's RootState, hence the
  // cast.
  const part = () => productAnalyticsOverviewFiltersSelector(getState() as never);
  const before = part();
  dispatch(setProductAnalyticsFilter({ abcd_profit: ["D"] }));
  // The class isn't among the selected fields. The filter object is new, yet the selector must
  // return its former result.
  expect(part()).toBe(before);
  dispatch(setProductAnalyticsFilter({ sales_channel_id: 7 }));
  expect(part()).toEqual({ ...before, sales_channel_id: 7 });
});

test("the default period moves on with the date, a chosen one stays", () => {
  // The clock has to be set before the store is created, since the initial state takes its week at
  // that moment. A time without a zone is local, so the day is May 10 in every time zone.
  jest.useFakeTimers({ now: new Date("2026-05-10T12:00:00") });
  const { dispatch, getState } = createStore();
  dispatch(setProductAnalyticsFilter(march));
  dispatch(renewPeriods());
  const before = getState().filters.dashboard;
  jest.setSystemTime(new Date("2026-05-12T12:00:00"));
  // The clock has moved on but the state hasn't, so its dates lag behind the defaults. They don't
  // count as a filter as long as they are ignored.
  expect(hasFilters(before, ["from", "to"])).toBe(false);
  dispatch(renewPeriods());
  // The object read before the renewal keeps its old dates, because the reducer replaces objects
  // instead of changing them.
  expect(before).toMatchObject({ from: "2026-05-04", to: "2026-05-10" });
  expect(getState().filters).toMatchObject({
    dashboard: { from: "2026-05-06", to: "2026-05-12" },
    productAnalytics: march,
  });
  // Nothing is ignored here: after the renewal the stored dates equal the defaults as read on May
  // 12.
  expect(hasFilters(getState().filters.dashboard)).toBe(false);
  jest.useRealTimers();
});
