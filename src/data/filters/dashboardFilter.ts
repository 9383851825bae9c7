import type { SalesChannel } from "@/core/dictionaries";
import type { SalesSchema } from "../analytics/analyticsChannels";
import { lastWeek, type Period } from "./period";

export type DashboardFilter = Period & {
  sales_channel_id: SalesChannel["id"] | null;
  fulfillment_strategy: SalesSchema;
};

export const dashboardDefaults: DashboardFilter = {
  sales_channel_id: null,
  fulfillment_strategy: null,
  grouping_date_period: lastWeek.grouping_date_period,
  get from() {
    return lastWeek.from;
  },
  get to() {
    return lastWeek.to;
  },
};
