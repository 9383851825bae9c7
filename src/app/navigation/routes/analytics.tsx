import type { TableSettingsNames } from "@/data/analytics/tableSettings";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { WebViewBoScreen } from "@/kit/screens/WebViewBoScreen";
import {
  DashboardDynamicScreen,
  DashboardFiltersScreen,
  DashboardScreen,
} from "@/screens/analytics/dashboard/dashboardScreensIndex";
import { strings } from "@/texts/strings";
import { accept, filtersHeader, header, reset } from "../options";
import { PlainScreen } from "../PlainScreen";
import { tab } from "../topTabs";

declare module "@/core/navigation" {
  interface Routes {
    ProductAnalyticsOverview: undefined;
    AdvertsOverview: undefined;
    DeficitProducts: undefined;
    Traffic: Routes["WebViewBo"];
    DeficitProductsFilters: ResetParams;
    TableSettings: ResetParams & { tableSettingsName: TableSettingsNames };
    AdvertsFilters: ResetParams;
    AdvertsCampaigns: { advertisingCampaignId?: number; searchMode?: boolean };
    ProductAnalyticsFilters: ResetParams & { curPage: "overview" | "list" };
    ProductAnalyticsList: { searchMode?: boolean };
    AttentionZones: undefined;
    AttentionZoneForm: AcceptParams & {
      /** None for a new one. */
      id?: number;
    };
  }
}

export const analyticsTabs = {
  Dashboard: { getComponent: () => DashboardScreen, options: tab(strings.dashboard.tabName) },
  ProductAnalyticsOverview: { getComponent: () => PlainScreen, options: tab(strings.products) },
  AdvertsOverview: { getComponent: () => PlainScreen, options: tab(strings.adverts.tabName) },
  DeficitProducts: { getComponent: () => PlainScreen, options: tab(strings.deficitProducts.tabName) },
  Traffic: {
    getComponent: () => WebViewBoScreen,
    options: tab(strings.traffic),
    initialParams: { path: "/admin2/order_sources", withHeaderShadow: true },
  },
};

const { card, form } = strings.productAnalytics.attentionZone;

export const analyticsRoutes = {
  DashboardDynamic: {
    getComponent: () => DashboardDynamicScreen,
    options: header(strings.dashboard.keyIndicators.routeTitle, { look: "flat" }),
  },
  DashboardFilters: { getComponent: () => DashboardFiltersScreen, options: filtersHeader },
  DeficitProductsFilters: { getComponent: () => PlainScreen, options: filtersHeader },
  TableSettings: { getComponent: () => PlainScreen, options: header(strings.tableSettings.title, { right: reset }) },
  AdvertsFilters: { getComponent: () => PlainScreen, options: filtersHeader },
  AdvertsCampaigns: {
    getComponent: () => PlainScreen,
    options: header(strings.advertsCampaigns.header.title, { look: "flat" }),
  },
  ProductAnalyticsFilters: { getComponent: () => PlainScreen, options: filtersHeader },
  ProductAnalyticsList: { getComponent: () => PlainScreen, options: header(strings.products, { look: "flat" }) },
  AttentionZones: { getComponent: () => PlainScreen, options: header(card.title) },
  AttentionZoneForm: {
    getComponent: () => PlainScreen,
    options: header(({ id }) => (id === undefined ? form.screenTitleNew : form.screenTitleEdit), {
      right: accept,
      tooltip: card.tooltip,
    }),
  },
};
