import { strings } from "@/texts/strings";
import { later, Nothing } from "../later";
import { accept, filtersHeader, header, reset } from "../options";

declare module "@/core/navigation" {
  interface Routes {
    Traffic: Routes["WebViewBo"];
  }
}

const AdvertsCampaignsMenuButton = later("AdvertsCampaignsMenuButton", Nothing);
const ProductAnalyticsMenuButton = later("ProductAnalyticsMenuButton", Nothing);

export const analyticsTabs = {
  Dashboard: { component: later("DashboardScreen"), options: { title: strings.dashboard.tabName } },
  ProductAnalyticsOverview: {
    component: later("ProductAnalyticsOverviewScreen"),
    options: { title: strings.products },
  },
  AdvertsOverview: { component: later("AdvertsOverviewScreen"), options: { title: strings.adverts.tabName } },
  DeficitProducts: { component: later("DeficitProductsScreen"), options: { title: strings.deficitProducts.tabName } },
  Traffic: {
    component: later("WebViewBoScreen"),
    options: { title: strings.traffic },
    initialParams: { path: "/admin2/order_sources", withHeaderShadow: true },
  },
};

const { card, form } = strings.productAnalytics.attentionZone;

export const analyticsRoutes = {
  DashboardDynamic: {
    component: later("DashboardDynamicScreen"),
    options: header(strings.dashboard.keyIndicators.routeTitle, { isFlat: true }),
  },
  DashboardFilters: { component: later("DashboardFiltersScreen"), options: filtersHeader },
  DeficitProductsFilters: { component: later("DeficitProductsFiltersScreen"), options: filtersHeader },
  TableSettings: {
    component: later("TableSettingsScreen"),
    options: header(strings.tableSettings.title, { right: reset }),
  },
  AdvertsFilters: { component: later("AdvertsFiltersScreen"), options: filtersHeader },
  AdvertsCampaigns: {
    component: later("AdvertsCampaignsScreen"),
    options: header(strings.advertsCampaigns.header.title, {
      isFlat: true,
      right: (given) => <AdvertsCampaignsMenuButton {...given} />,
    }),
  },
  ProductAnalyticsFilters: { component: later("ProductAnalyticsFiltersScreen"), options: filtersHeader },
  ProductAnalyticsList: {
    component: later("ProductAnalyticsListScreen"),
    options: header(strings.products, { isFlat: true, right: (given) => <ProductAnalyticsMenuButton {...given} /> }),
  },
  AttentionZones: { component: later("ProductAnalyticsAttentionZonesScreen"), options: header(card.title) },
  AttentionZoneForm: {
    component: later("ProductAnalyticsAttentionZoneFormScreen"),
    options: header(({ id }) => (id === undefined ? form.screenTitleNew : form.screenTitleEdit), {
      right: accept,
      tooltip: card.tooltip,
    }),
  },
};
