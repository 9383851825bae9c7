import { logout } from "@/core/session/session";
import { state } from "../../../demo/base/state";
import { openDemoStore } from "../../../scripts/demoStore";
import { playService } from "../../../scripts/playedService";
import { filtersDefaults } from "../filters/filters";
import { getOrders, orders } from "../orders/orders";
import {
  dashboard,
  dashboardDynamic,
  dashboardOverview,
  getDashboardDynamic,
  getDashboardDynamicThunk,
  getDashboardOverview,
  getDashboardOverviewThunk,
} from "./dashboard";

const open = () => openDemoStore({ dashboard, orders });
const week = filtersDefaults.dashboard;

test("the figures add up to the orders of the period", async () => {
  const { dispatch, getState } = open();
  const ozon = { ...week, sales_channel_id: 1 };
  const all = await dispatch(getOrders({ page: 1, per_page: 20_000, sales_channel_id: 1, deleted: false }));
  const ordered = all.filter(({ created_at }) => created_at.slice(0, 10) >= week.from);
  await Promise.all([dispatch(getDashboardOverview(ozon)), dispatch(getDashboardDynamic(ozon))]);

  const { totals, charts, transactions, channels } = getState().dashboard;
  const sum = ordered.reduce((total, { total_price }) => total + Number(total_price), 0);
  expect(ordered.length).toBeGreaterThan(10);
  expect(totals.count_total).toBe(ordered.length);
  expect(totals.price_total).toBeCloseTo(sum);
  expect(charts.count.current_period).toHaveLength(7);
  expect(charts.count.current_period.reduce((total, [, count]) => total + count, 0)).toBe(ordered.length);
  expect(transactions.price).toBeCloseTo(totals.delivered_price_total);
  // The filter by channel doesn't affect the shares.
  expect(channels.reduce((total, { percent }) => total + percent, 0)).toBeCloseTo(100, 0);
});

test("an answer replaces only the keys that it has, and is dropped if the filter has changed since", () => {
  const { dispatch, getState } = open();
  const { pending, fulfilled } = getDashboardOverviewThunk;
  const year = { ...week, from: "2025-01-01" };
  const initial = getState().dashboard;
  dispatch(pending(year));
  dispatch(pending(week));
  dispatch(fulfilled({ has_data: true, products: { cost_price_count: 3 } }, week));
  dispatch(fulfilled({ products: { cost_price_count: 99 }, previous_from: "2024-01-01" }, year));
  expect(getState().dashboard).toMatchObject({
    has_data: true,
    products: { cost_price_count: 3 },
    previous_from: initial.previous_from,
    totals: initial.totals,
  });
  dispatch(logout());
  expect(getState().dashboard).toEqual(initial);
});

test("null empties the figures that an answer brings, so that none of another period stay", async () => {
  const { dispatch, getState } = open();
  const { totals, charts } = getState().dashboard;
  await Promise.all([dispatch(getDashboardOverview(week)), dispatch(getDashboardDynamic(week))]);
  const { charts: loaded } = getState().dashboard;
  expect(loaded).not.toEqual(charts);
  playService({ status: 200, data: { totals: null, charts: null } });
  await dispatch(getDashboardOverview(week));
  expect(getState().dashboard).toMatchObject({ totals, charts: loaded });
});

test("the dynamics are compared with the period that their own answer names, if it does", () => {
  const { dispatch, getState } = open();
  const { previous_from } = getState().dashboard;
  const before = { previous_from: "2024-01-01", previous_to: "2024-01-07" };
  dispatch(getDashboardDynamicThunk.pending(week));
  dispatch(getDashboardDynamicThunk.fulfilled({ ...before, has_data: true }, week));
  expect(getState().dashboard).toMatchObject({ previous_from, dynamicBefore: before, has_data: true });
  dispatch(getDashboardOverviewThunk.pending(week));
  dispatch(getDashboardOverviewThunk.fulfilled({ ...before, previous_from: "2023-01-01" }, week));
  expect(getState().dashboard).toMatchObject({ previous_from: "2023-01-01", dynamicBefore: before });
  dispatch(getDashboardDynamicThunk.fulfilled({ has_data: true }, week));
  expect(getState().dashboard.dynamicBefore).toBeUndefined();
});

test("a 403 affects only its own request, and ends with the next success", async () => {
  const { dispatch, getState } = open();
  const permissions = state.stores.mugs?.permissions ?? {};
  Object.assign(permissions, { owner: false, shop_admin: false, backoffice_dashboard: false });
  await expect(dispatch(getDashboardOverview(week))).rejects.toMatchObject({ response: { status: 403 } });
  expect([dashboardOverview, dashboardDynamic].map(({ noAccess }) => noAccess(getState()))).toEqual([true, false]);
  permissions.backoffice_dashboard = true;
  await dispatch(getDashboardOverview(week));
  expect(dashboardOverview.noAccess(getState())).toBe(false);
});
