export { ProductAnalyticsAttentionZoneFormScreen } from "./ProductAnalyticsAttentionZoneFormScreen";
export { ProductAnalyticsAttentionZonesScreen } from "./ProductAnalyticsAttentionZonesScreen";
export { ProductAnalyticsFiltersScreen } from "./ProductAnalyticsFiltersScreen";
export { ProductAnalyticsListScreen } from "./ProductAnalyticsListScreen";
export { ProductAnalyticsOverviewScreen } from "./ProductAnalyticsOverviewScreen";
