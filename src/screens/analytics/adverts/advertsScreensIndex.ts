export { AdvertsCampaignsScreen } from "./AdvertsCampaignsScreen";
export { AdvertsFiltersScreen } from "./AdvertsFiltersScreen";
export { AdvertsOverviewScreen } from "./AdvertsOverviewScreen";
