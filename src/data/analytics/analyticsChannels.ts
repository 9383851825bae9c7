/** The id of the sales channel that is the store's own website. Channel ids may be numbers: compare them as strings. */
export const SITE_CHANNEL_ID = "-1";

/** Fulfilment schemes: whether the marketplace or the seller stores and ships the goods. Null stands for all. */
export const SALES_SCHEMAS_KEYS = [null, "fbo", "fbs", "dbs"] as const;
export type SalesSchema = (typeof SALES_SCHEMAS_KEYS)[number];

/** The `key` of the channels that can have advertising campaigns. */
export const advertsCampaignsChannelsKeys = ["ozon", "wildberries"];
