export { AdvertsCampaignRow } from "./AdvertsCampaignRow";
export { AdvertsCampaignsMenuButton } from "./AdvertsCampaignsMenuButton";
export { AdvertsOverviewNotifications } from "./AdvertsOverviewNotifications";
