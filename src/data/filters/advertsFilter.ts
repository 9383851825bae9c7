import type { SalesChannel } from "@/core/dictionaries";
import { formatString, strings } from "@/texts/strings";
import type { AdvertsCampaignsStatuses } from "../analytics/advertsCampaignsStatuses";
import { SortTypes } from "../lists/sortTypes";
import { lastWeek, type Period } from "./period";

export const AdvertsCampaignsSorts = {
  STATUS: "status",
  START_DATE: "start_date",
  END_DATE: "end_date",
  CREATED_AT: "created_date",
  EXTERNAL_TYPE: "external_type",
  TURNOVER: "turnover",
  ORDERS_COUNT: "orders_count",
  PROFIT: "profit",
  COSTS: "costs",
  CLICKS: "clicks",
  VIEWS: "views",
  CTR: "ctr",
  CPA: "cpa",
  CPC: "cpc",
  DRR: "drr",
} as const;
export type AdvertsCampaignsSorts = (typeof AdvertsCampaignsSorts)[keyof typeof AdvertsCampaignsSorts];

export type AdvertsFilter = Period & {
  sales_channel_id: SalesChannel["id"] | null;
  statuses: AdvertsCampaignsStatuses[];
  search: string;
  sort_by: AdvertsCampaignsSorts;
  order: SortTypes;
};

export const advertsDefaults: AdvertsFilter = {
  sales_channel_id: null,
  statuses: [],
  get from() {
    return lastWeek.from;
  },
  get to() {
    return lastWeek.to;
  },
  grouping_date_period: lastWeek.grouping_date_period,
  search: "",
  sort_by: AdvertsCampaignsSorts.START_DATE,
  order: SortTypes.DESC,
};

export const getAdvertsCampaignsSorts = (currency: string) =>
  Object.values(AdvertsCampaignsSorts).map((id) => ({
    id,
    title: formatString(strings.advertsCampaigns.sortFields[id], currency),
  }));
