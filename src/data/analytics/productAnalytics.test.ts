import axios from "axios";
import { openDemoStore } from "../../../scripts/demoStore";
import type { Variant } from "../catalogue/product";
import { updateVariant, updateVariantThunk } from "../catalogue/variants";
import { filtersDefaults } from "../filters/filters";
import { builtInAttentionZones } from "./presets";
import {
  getProductAnalyticsOverview,
  getProductAttentionZoneCount,
  getProductsInAnalyticsCsvReport,
  getProductsList,
  getProductsListThunk,
  getProductTotals,
  getProductTotalsThunk,
  type ProductAnalyticsTotals,
  type ProductInAnalytics,
  productAnalytics,
  productsInAnalyticsList,
  productTotals,
} from "./productAnalytics";

const open = () => openDemoStore({ productAnalytics });
const filter = filtersDefaults.productAnalytics;
const { from, to, grouping_date_period, sales_channel_id, fulfillment_strategy } = filter;
const overviewFilter = { from, to, grouping_date_period, sales_channel_id, fulfillment_strategy };

test("the figures of list, totals, overview, attention zones and report agree", async () => {
  const { dispatch, getState } = open();
  const { overview } = getState().productAnalytics;
  const ofZone = { ...filter, abcd_profit: ["A" as const, "B" as const], xyz_analysis: ["Z" as const] };
  const attention_zones = builtInAttentionZones;
  await Promise.all([
    dispatch(getProductAnalyticsOverview(overviewFilter)),
    dispatch(getProductTotals(ofZone)),
    dispatch(getProductAttentionZoneCount({ ...overviewFilter, attention_zones })),
    dispatch(getProductsList({ ...ofZone, per_page: 5000, page: 1 })),
  ]);
  const { attentionZoneCounts, productTotals: total, overview: loaded } = getState().productAnalytics;
  const rows = productsInAnalyticsList.browsed.rows(getState());
  const sum = rows.reduce((total, row) => total + Number(row.delivered_orders_total), 0);
  expect(rows.length).toBeGreaterThan(20);
  expect(attentionZoneCounts).toContainEqual({ id: "4", count: rows.length });
  expect(total?.totals.delivered_orders_total).toBeCloseTo(sum, 0);
  expect(Object.keys(loaded)).toEqual(Object.keys(overview));
  expect(loaded.statistics?.sales).toBeGreaterThan(sum);

  const report = await dispatch(getProductsInAnalyticsCsvReport(ofZone));
  const { data } = await axios.get<string>(report.url);
  expect(data.split("\r\n")).toHaveLength(rows.length + 1);
  expect(data).toContain(rows[0]?.title);
});

test("search results keep their own figures; an empty text is no search", () => {
  const { dispatch, getState } = open();
  const { pending, fulfilled } = getProductsListThunk;
  const load = (search: string, delivered_orders_total: number) => {
    dispatch(pending({ page: 1, search }));
    dispatch(fulfilled([{ product_group_id: 1, delivered_orders_total } as ProductInAnalytics], { page: 1, search }));
  };
  load("", 10);
  load("mug", 30);
  const { browsed, found } = productsInAnalyticsList;
  const shown = [browsed, found].map(({ rows }) => rows(getState())[0]?.delivered_orders_total);
  expect(shown).toEqual([10, 30]);
});

test("a product with its first cost price is being recalculated until the list has a total for it", async () => {
  const { dispatch, getState } = open();
  const changed = () => getState().productAnalytics.changedCostIds;
  const load = () => dispatch(getProductsList({ ...filter, per_page: 5000, page: 1 }));
  const rows = await load();
  const save = async (row = rows[0]) => {
    if (!row?.product_id) throw new Error("There is no such product");
    const { product_id: productId, variant_id: variantId } = row;
    await dispatch(updateVariant({ productId, variantId, data: { cost_price: "120.0" } }));
    return variantId;
  };
  await save(rows.find((row) => Number(row.cost_price_total) > 0));
  expect(changed()).toEqual([]);
  const id = await save(rows.find((row) => row.cost_price_total === 0 && Number(row.delivered_orders_count) > 0));
  await save(rows.find((row) => row.variant_id === id));
  expect(changed()).toEqual([id]);
  await load();
  expect(changed()).toEqual([]);
});

test("figures requested before a change of the cost price are out of date, even if they arrive after it", () => {
  const { dispatch, getState } = open();
  const { pending, fulfilled } = getProductTotalsThunk;
  const answer = { price_statistics_with_filters: 1 } as ProductAnalyticsTotals;
  const isOld = () => productTotals.isOvertaken(getState());
  dispatch(pending(filter));
  dispatch(updateVariantThunk.fulfilled({ id: 1 } as Variant, { productId: 1, variantId: 1, data: {} }));
  dispatch(fulfilled(answer, filter));
  expect(isOld()).toBe(true);
  dispatch(pending(filter));
  expect(isOld()).toBe(true);
  dispatch(fulfilled(answer, filter));
  expect(isOld()).toBe(false);
});
