/** The store's own website among the sales channels; compare it with a channel's id as text. */
export const SITE_CHANNEL_ID = "-1";

/** Who keeps and ships the goods: the marketplace or the seller. Null stands for all schemes. */
export const SALES_SCHEMAS_KEYS = [null, "fbo", "fbs", "dbs"] as const;
export type SalesSchema = (typeof SALES_SCHEMAS_KEYS)[number];

/** The kinds of channels that can have advertising campaigns. */
export const advertsCampaignsChannelsKeys = ["ozon", "wildberries"];
