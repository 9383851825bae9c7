import { WebViewBoScreen } from "@/kit/screens/WebViewBoScreen";
import { AdvertsCampaignsMenuButton } from "@/screens/analytics/adverts/advertsComponentsIndex";
import {
  AdvertsCampaignsScreen,
  AdvertsFiltersScreen,
  AdvertsOverviewScreen,
} from "@/screens/analytics/adverts/advertsScreensIndex";
import { DashboardDynamicScreen } from "@/screens/analytics/dashboard/DashboardDynamicScreen";
import { DashboardFiltersScreen } from "@/screens/analytics/dashboard/DashboardFiltersScreen";
import { DashboardScreen } from "@/screens/analytics/dashboard/DashboardScreen";
import { DeficitProductsFiltersScreen } from "@/screens/analytics/deficit/DeficitProductsFiltersScreen";
import { DeficitProductsScreen } from "@/screens/analytics/deficit/DeficitProductsScreen";
import { ProductAnalyticsAttentionZoneFormScreen } from "@/screens/analytics/products/ProductAnalyticsAttentionZoneFormScreen";
import { ProductAnalyticsAttentionZonesScreen } from "@/screens/analytics/products/ProductAnalyticsAttentionZonesScreen";
import { ProductAnalyticsFiltersScreen } from "@/screens/analytics/products/ProductAnalyticsFiltersScreen";
import { ProductAnalyticsListScreen } from "@/screens/analytics/products/ProductAnalyticsListScreen";
import { ProductAnalyticsMenuButton } from "@/screens/analytics/products/ProductAnalyticsMenuButton";
import { ProductAnalyticsOverviewScreen } from "@/screens/analytics/products/ProductAnalyticsOverviewScreen";
import { TableSettingsScreen } from "@/screens/analytics/tables/TableSettingsScreen";
import { strings } from "@/texts/strings";
import { accept, filtersHeader, header, reset } from "../options";

declare module "@/core/navigation" {
  interface Routes {
    Traffic: Routes["WebViewBo"];
  }
}

export const analyticsTabs = {
  Dashboard: { getComponent: () => DashboardScreen, options: { title: strings.dashboard.tabName } },
  ProductAnalyticsOverview: {
    getComponent: () => ProductAnalyticsOverviewScreen,
    options: { title: strings.products },
  },
  AdvertsOverview: { getComponent: () => AdvertsOverviewScreen, options: { title: strings.adverts.tabName } },
  DeficitProducts: { getComponent: () => DeficitProductsScreen, options: { title: strings.deficitProducts.tabName } },
  Traffic: {
    getComponent: () => WebViewBoScreen,
    options: { title: strings.traffic },
    initialParams: { path: "/admin2/order_sources", withHeaderShadow: true },
  },
};

const { card, form } = strings.productAnalytics.attentionZone;

export const analyticsRoutes = {
  DashboardDynamic: {
    getComponent: () => DashboardDynamicScreen,
    options: header(strings.dashboard.keyIndicators.routeTitle, { isFlat: true }),
  },
  DashboardFilters: { getComponent: () => DashboardFiltersScreen, options: filtersHeader },
  DeficitProductsFilters: { getComponent: () => DeficitProductsFiltersScreen, options: filtersHeader },
  TableSettings: {
    getComponent: () => TableSettingsScreen,
    options: header(strings.tableSettings.title, { right: reset }),
  },
  AdvertsFilters: { getComponent: () => AdvertsFiltersScreen, options: filtersHeader },
  AdvertsCampaigns: {
    getComponent: () => AdvertsCampaignsScreen,
    options: header(strings.advertsCampaigns.header.title, {
      isFlat: true,
      right: (given) => <AdvertsCampaignsMenuButton {...given} />,
    }),
  },
  ProductAnalyticsFilters: { getComponent: () => ProductAnalyticsFiltersScreen, options: filtersHeader },
  ProductAnalyticsList: {
    getComponent: () => ProductAnalyticsListScreen,
    options: header(strings.products, { isFlat: true, right: (given) => <ProductAnalyticsMenuButton {...given} /> }),
  },
  AttentionZones: { getComponent: () => ProductAnalyticsAttentionZonesScreen, options: header(card.title) },
  AttentionZoneForm: {
    getComponent: () => ProductAnalyticsAttentionZoneFormScreen,
    options: header(({ id }) => (id === undefined ? form.screenTitleNew : form.screenTitleEdit), {
      right: accept,
      tooltip: card.tooltip,
    }),
  },
};
