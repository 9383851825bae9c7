/*
 * Serves the advertising pages of a store: a summary with trends and charts, a list of campaigns,
 * and the same list as a CSV report. The figures aren't stored but computed at each request from
 * the store's marketplace orders. The summary counts the advertised orders directly, while the
 * list first assigns each of them to a campaign through `attributed`. Both then add up costs,
 * views, clicks and profit in `resultOf`, so a change there reaches the summary, the charts and
 * the list.
 */
import type { Context } from "hono";
import { many, records } from "../base/collection";
import { found, listIn, pageOf, sorted } from "../base/paging";
import type { Store } from "../base/store";
import { salesChannels } from "../stores/dictionaries";
import { adminRoutes, needs, type StoreEnv } from "../stores/session";
import { csvReport } from "./csvReport";
import { classesBy } from "./productFigures";
import { isAdvertised, linesOf, promotionOf, type Sale, salesOf } from "./sales";
import {
  beforeThat,
  dateOf,
  dayOf,
  isWithin,
  type Period,
  pointsOf,
  rounded,
  type Scope,
  scopeOf,
  share,
  today,
  trend,
} from "./scope";

interface Campaign {
  id: number;
  title: string;
  status: string;
  sales_channel_id: number;
  /**
   * Null for a campaign that hasn't started. Such a campaign is listed for every period but gets
   * no orders.
   */
  start_date: string | null;
  /**
   * Null for a campaign that hasn't started and for an active one without a planned end.
   */
  end_date: string | null;
  external_id: number;
  external_type: string;
}

/** Campaigns on the two marketplaces; the newest ones haven't started yet. */
const campaigns = records<Campaign>("campaigns", ({ random, text }) => {
  const subjects = [
    text("Presents", "Подарки"),
    text("New in the shop", "Новинки"),
    text("Best sellers", "Хиты продаж"),
    text("Clearance", "Распродажа остатков"),
    text(
      "For the kitchen and the dining room, all series, Moscow and the region",
      "Гостиная и спальня, все серии, Москва и область",
    ),
  ] as const;
  const count = 120;
  return many(count, (id) => {
    const isOzon = id % 2 === 1;
    // Counts back from the newest campaign: id 120 has place 0. Places 0 to 2 haven't started, 3
    // to 23 are active, and the rest have ended.
    const place = count - id;
    const state = place < unstarted.length ? unstarted[place] : place < 24 ? "active" : ended[id % ended.length];
    // In days ago, so a negative end lies in the future. Every third active campaign has none.
    const start = state === "active" ? place * 4 : place * 3 + random.integer(10, 40);
    // For an ended campaign at place 50 the end is 30 days ago and the start 160 to 190 days ago,
    // so the start comes first. `Math.max` keeps the ends of places 24 to 40 at today instead of
    // in the future.
    const end = state === "active" ? (id % 3 ? -random.integer(3, 40) : null) : Math.max(0, (place - 40) * 3);
    return {
      id,
      title: `${random.pick(subjects)} ${id}`,
      status: state ?? "active",
      sales_channel_id: isOzon ? 1 : 2,
      start_date: place < unstarted.length ? null : dateOf(today() - start),
      end_date: place < unstarted.length || end === null ? null : dateOf(today() - end),
      external_id: 7_000_000 + id * 37,
      external_type: isOzon ? random.pick(["SKU", "SEARCH_PROMO"]) : random.pick(["4", "5", "6", "7", "8", "9"]),
    };
  });
});

/**
 * Indexed by place, so its length also decides how many of the newest campaigns haven't started.
 */
const unstarted = ["moderation", "moderation_error", "not_running"];
/**
 * Chosen by the remainder of the id. "completed" is repeated to make it the most frequent: three
 * ids in five get it.
 */
const ended = ["completed", "suspended", "completed", "deleted", "completed"];

export const campaignRoutes = adminRoutes();

// Must stand before the routes, because Hono runs handlers in the order in which they were added.
campaignRoutes.use("/campaigns/*", needs("backoffice_dashboard"));
// The pattern above covers paths below `/campaigns/` but not this one, so the summary needs the
// check separately.
campaignRoutes.use("/campaigns.json", needs("backoffice_dashboard"));

campaignRoutes.get("/campaigns.json", (context) => {
  const { store } = context.var;
  const scope = scopeOf(context.req.query());
  const sales = marketplaceSales(store, scope);
  // Both periods are cut from the same list of sales, and so are the points of the charts.
  const now = figuresOf(store, within(scope, sales));
  const before = figuresOf(store, within(beforeThat(scope), sales));
  const trends = Object.entries(now).map(([name, value]) => [name, trend(value, before[name as keyof Figures])]);
  const hasChannel = salesChannels.all(store).some(({ key }) => key === "ozon" || key === "wildberries");
  return context.json({
    statistics: now,
    trends: Object.fromEntries(trends),
    charts: chartsOf(store, scope, sales),
    has_adverts_valid_keys: hasChannel,
    has_adverts_data: campaigns.all(store).length > 0,
  });
});

campaignRoutes.get("/campaigns/list.json", (context) =>
  context.json({ advertising_campaigns: pageOf(context, chosen(context)) }),
);

// Takes the whole result of `chosen`, not one page, so the report has the same filters and order
// as the list on the screen.
campaignRoutes.get("/campaigns/list/csv_report.json", (context) =>
  context.json(csvReport(context.var.store, "campaigns", chosen(context))),
);

/**
 * Orders without an external service didn't come from a marketplace and are left out of all
 * figures here, including those for sales without advertising.
 */
const marketplaceSales = (store: Store, scope: Scope) =>
  salesOf(store, scope).filter(({ order }) => order.external_service !== null);

const within = (period: Period, sales: Sale[]) => sales.filter(({ ordered }) => isWithin(period, ordered));

/**
 * Follows from what `figuresOf` returns, so a figure added there appears in `statistics` and
 * `trends` by itself. A chart also needs its name in `chartNames`.
 */
type Figures = ReturnType<typeof figuresOf>;

function figuresOf(store: Store, sales: Sale[]) {
  const advertised = sales.filter(({ order }) => isAdvertised(order));
  const { turnover, costs, views, clicks, profit } = resultOf(store, advertised);
  const total = sales.reduce((sum, { order }) => sum + order.total_price, 0);
  return {
    total_orders: rounded(total),
    adverts_orders: turnover,
    without_adverts_orders: rounded(total - turnover),
    total_orders_count: sales.length,
    adverts_orders_count: advertised.length,
    without_adverts_orders_count: sales.length - advertised.length,
    costs,
    profit,
    drr: share(costs, turnover),
    views,
    clicks,
    ctr: share(clicks, views),
  };
}

/** The result of advertising that led to these orders. Clicks and views are derived from the order ids. */
function resultOf(store: Store, sales: Sale[]) {
  const result = { turnover: 0, costs: 0, profit: 0, views: 0, clicks: 0 };
  for (const { order } of sales) {
    // The remainders make the numbers look varied but keep them the same at each request. Order
    // 100 gives 6 + 8 = 14 clicks and 14 * (18 + 7) = 350 views. The factor of at least 18 keeps
    // clicks below views.
    const clicks = 6 + (order.id % 23);
    result.turnover += order.total_price;
    result.costs += promotionOf(order);
    result.clicks += clicks;
    result.views += clicks * (18 + (order.id % 31));
    for (const { price, cost_price, promotion, commission } of linesOf(store, order, "delivered")) {
      result.profit += price - cost_price - promotion - commission;
    }
  }
  const { turnover, costs, profit } = result;
  // Rounds once after the sum, so that the rounding errors of single orders don't add up.
  return { ...result, turnover: rounded(turnover), costs: rounded(costs), profit: rounded(profit) };
}

function chartsOf(store: Store, scope: Scope, sales: Sale[]) {
  // Computes all figures once for each point, then turns them into one series of date and value
  // pairs for each name.
  const points = pointsOf(scope, scope.byMonth).map((point) => ({
    date: point.date,
    figures: figuresOf(store, within(point, sales)),
  }));
  return Object.fromEntries(
    chartNames.map((name) => [name, points.map(({ date, figures }) => [date, figures[name]] as const)]),
  );
}

const chartNames = [
  "adverts_orders",
  "without_adverts_orders",
  "costs",
  "adverts_orders_count",
  "without_adverts_orders_count",
  "views",
  "clicks",
  "ctr",
] as const;

/** The campaigns for the filter or search in the query, sorted, with their figures for the period. */
function chosen(context: Context<StoreEnv>) {
  const { store } = context.var;
  const { search, sort_by = "start_date", order = "desc", sales_channel_id } = context.req.query();
  const scope = scopeOf(context.req.query());
  const statuses = listIn(context, "statuses");
  const ran = campaigns.all(store).filter((campaign) => isRunning(campaign, scope));
  // Gets all campaigns, not just `ran`, but no sale is lost: a campaign that ran on a day of the
  // period is also in `ran`.
  const salesBy = attributed(campaigns.all(store), within(scope, marketplaceSales(store, scope)));
  const rows = ran.map((campaign) => {
    // A campaign without orders stays in the list with empty sums, and its `cpc` and `cpa` are
    // null instead of a division by zero.
    const sales = salesBy.get(campaign.id) ?? [];
    const { turnover, costs, profit, views, clicks } = resultOf(store, sales);
    return {
      ...campaign,
      abc: null as string | null,
      profit,
      costs,
      turnover,
      orders_count: sales.length,
      drr: share(costs, turnover),
      views,
      clicks,
      ctr: share(clicks, views),
      cpc: clicks ? rounded(costs / clicks) : null,
      cpa: sales.length ? rounded(costs / sales.length) : null,
    };
  });
  // Done before the filter, so a campaign keeps its letter whatever is searched for.
  for (const [row, letter] of classesBy(rows, ({ turnover }) => turnover)) row.abc = letter;
  const matching = found(rows, search, ({ title, external_id }) => [title, external_id]).filter(
    (row) =>
      (!statuses.length || statuses.includes(row.status)) &&
      (!sales_channel_id || row.sales_channel_id === Number(sales_channel_id)),
  );
  // Rows have no creation date. The id takes its place, since higher ids are newer.
  return sorted(matching, (sort_by === "created_date" ? "id" : sort_by) as keyof (typeof rows)[number], order);
}

/** A campaign that hasn't started yet counts in every period. */
const isRunning = ({ start_date, end_date }: Campaign, { from, to }: Period) =>
  !start_date || (dayOf(start_date) <= to && (!end_date || dayOf(end_date) >= from));

/** Assigns each advertised order to one of its channel's campaigns that ran on that day. */
function attributed(all: Campaign[], sales: Sale[]) {
  const running = new Map<string, Campaign[]>();
  const salesBy = new Map<number, Sale[]>();
  for (const sale of sales) {
    const { order, ordered } = sale;
    if (!isAdvertised(order)) continue;
    // Orders of the same channel and day have the same candidates, so the campaigns are filtered
    // once for each such pair. The filter asks for a start date because `isRunning` also accepts
    // campaigns that haven't started.
    const key = `${order.sales_channel_id} ${ordered}`;
    const candidates =
      running.get(key) ??
      all.filter(
        (one) =>
          one.start_date &&
          one.sales_channel_id === order.sales_channel_id &&
          isRunning(one, { from: ordered, to: ordered }),
      );
    running.set(key, candidates);
    // The order's id picks the campaign, so the choice is the same at each request: with 7
    // candidates, order 100 goes to index 2. Without candidates the remainder is NaN and the
    // lookup gives undefined. That order is skipped here but still counts in the summary, so the
    // list can add up to less.
    const campaign = candidates[order.id % candidates.length];
    if (!campaign) continue;
    const held = salesBy.get(campaign.id);
    if (held) held.push(sale);
    else salesBy.set(campaign.id, [sale]);
  }
  return salesBy;
}
