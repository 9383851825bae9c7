import { state } from "../../../demo/base/state";
import { prepareAnswer } from "../../../demo/steering/preparedAnswers";
import { openDemoStore } from "../../../scripts/demoStore";
import { filtersDefaults } from "../filters/filters";
import { adverts, advertsOverview, campaignsList, getAdvertsOverview, getCampaigns } from "./adverts";

const open = () => openDemoStore({ adverts });
const filter = filtersDefaults.adverts;

test("the figures of the campaigns add up to those of the overview", async () => {
  const { dispatch, getState } = open();
  const { overview } = getState().adverts;
  await dispatch(getAdvertsOverview(filter));
  await dispatch(getCampaigns({ ...filter, per_page: 100, page: 1 }));
  const campaigns = campaignsList.browsed.rows(getState());
  const { statistics, ...loaded } = getState().adverts.overview;
  const sum = (name: "orders_count" | "costs") => campaigns.reduce((total, one) => total + Number(one[name]), 0);
  expect(sum("orders_count")).toBe(statistics.adverts_orders_count);
  expect(sum("costs")).toBeCloseTo(statistics.costs, 0);
  expect(statistics.adverts_orders_count).toBeGreaterThan(10);
  expect(Object.keys(statistics)).toEqual(Object.keys(overview.statistics));
  expect(Object.keys(loaded.charts)).toEqual(Object.keys(overview.charts));

  await dispatch(getCampaigns({ page: 1, search: campaigns[2]?.title, from: filter.from, to: filter.to }));
  expect(campaignsList.found.rows(getState())).toEqual([campaigns[2]]);
  await dispatch(getCampaigns({ ...filter, statuses: ["active"], page: 1 }));
  expect(new Set(campaignsList.browsed.rows(getState()).map(({ status }) => status))).toEqual(new Set(["active"]));
});

test("a 403 for the list of campaigns leaves the overview accessible, and vice versa", async () => {
  const { dispatch, getState } = open();
  const permissions = state.stores.mugs?.permissions ?? {};
  const refused = () => [advertsOverview, campaignsList].map(({ noAccess }) => noAccess(getState()));
  for (const [ask, expected] of [
    [() => getAdvertsOverview(filter), [true, false]],
    [() => getCampaigns({ ...filter, page: 1 }), [false, true]],
  ] as const) {
    Object.assign(permissions, { owner: false, shop_admin: false, backoffice_dashboard: false });
    await expect(dispatch<Promise<unknown>>(ask())).rejects.toMatchObject({ response: { status: 403 } });
    expect(refused()).toEqual(expected);
    permissions.backoffice_dashboard = true;
    await dispatch<Promise<unknown>>(ask());
    expect(refused()).toEqual([false, false]);
  }
});

test("an answer without figures counts as a failure, and leaves those that the screen shows", async () => {
  const { dispatch, getState } = open();
  const { overview } = getState().adverts;
  prepareAnswer({ path: "*/campaigns.json", body: { charts: null } });
  await expect(dispatch(getAdvertsOverview(filter))).rejects.toMatchObject({ response: { status: 500 } });
  expect(getState().adverts.overview).toEqual(overview);
});
