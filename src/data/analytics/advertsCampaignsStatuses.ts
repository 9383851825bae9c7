import { strings } from "@/texts/strings";
import { type ChipColors, chipColors } from "../clients/chipColors";

export const AdvertsCampaignsStatuses = {
  ACTIVE: "active",
  DELETED: "deleted",
  NOT_RUNNING: "not_running",
  COMPLETED: "completed",
  SUSPENDED: "suspended",
  MODERATION: "moderation",
  MODERATION_ERROR: "moderation_error",
} as const;
export type AdvertsCampaignsStatuses = (typeof AdvertsCampaignsStatuses)[keyof typeof AdvertsCampaignsStatuses];

const { statuses } = strings.advertsCampaigns;

export const advertsCampaignsStatusesMap: Record<AdvertsCampaignsStatuses, ChipColors & { text: string }> = {
  active: { text: statuses.active, ...chipColors.green },
  deleted: { text: statuses.deleted, ...chipColors.neutral },
  not_running: { text: statuses.not_running, ...chipColors.neutral },
  completed: { text: statuses.completed, ...chipColors.blue },
  suspended: { text: statuses.suspended, ...chipColors.orange },
  moderation: { text: statuses.moderation, ...chipColors.orange },
  moderation_error: { text: statuses.moderation_error, ...chipColors.red },
};
