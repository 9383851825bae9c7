import { strings } from "@/texts/strings";
import { type ChipColors, chipColors } from "../clients/chipColors";

/** "New" takes orders, "completed" is ready for shipment. */
export const SupplyStatuses = { NEW: "new", COMPLETED: "completed", SHIPPED: "shipped" } as const;
export type SupplyStatuses = (typeof SupplyStatuses)[keyof typeof SupplyStatuses];

type Chip = ChipColors & { text: string };

const shipped: Chip = { text: strings.supplies.statuses.shipped, ...chipColors.green };

export const supplyStatusParams: { default: Chip; [status: string]: Chip | undefined } = {
  [SupplyStatuses.NEW]: { text: strings.supplies.statuses.new, ...chipColors.neutral },
  [SupplyStatuses.COMPLETED]: { text: strings.supplies.statuses.completed, ...chipColors.orange },
  [SupplyStatuses.SHIPPED]: shipped,
  default: shipped,
};
