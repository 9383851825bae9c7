export { AdvertsCampaignRow } from "./AdvertsCampaignRow";
export { AdvertsCampaignRowField } from "./AdvertsCampaignRowField";
export { AdvertsCampaignsMenuButton } from "./AdvertsCampaignsMenuButton";
export { AdvertsOverviewNotifications } from "./AdvertsOverviewNotifications";
