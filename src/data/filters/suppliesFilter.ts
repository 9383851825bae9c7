/*
 * Describes the filter and sorting of supplies, with their defaults and the rows of choices. By
 * default no channel or status is set, and the supplies created last come first.
 */
import type { SalesChannel } from "@/core/dictionaries";
import { strings } from "@/texts/strings";
import { SortTypes } from "../lists/sortTypes";
import { SupplyStatuses } from "../supplies/supplyStatuses";

export const SuppliesSorts = {
  CREATED_AT: "created_at",
  DELIVER_AT: "deliver_at",
  SUM: "sum",
  ORDERS_COUNT: "orders_count",
} as const;
export type SuppliesSorts = (typeof SuppliesSorts)[keyof typeof SuppliesSorts];

export type SuppliesFilter = {
  sales_channel_id: SalesChannel["id"] | null;
  /**
   * A list, although the rows of suppliesStatuses carry single keys. Empty means that no status is
   * chosen, which corresponds to the row whose key is undefined.
   */
  supply_statuses: SupplyStatuses[];
  sort_by: SuppliesSorts;
  sort_order: SortTypes;
};

export const suppliesDefaults: SuppliesFilter = {
  sales_channel_id: null,
  supply_statuses: [],
  sort_by: SuppliesSorts.CREATED_AT,
  sort_order: SortTypes.DESC,
};

export const suppliesStatuses: { key: SupplyStatuses | undefined; title: string }[] = [
  { key: undefined, title: strings.supplies.statuses.all },
  { key: SupplyStatuses.NEW, title: strings.supplies.statuses.new },
  { key: SupplyStatuses.COMPLETED, title: strings.supplies.statuses.completed },
  { key: SupplyStatuses.SHIPPED, title: strings.supplies.statuses.shipped },
];

/**
 * Written out row by row, because the keys of the texts differ from the values: "created_at" has
 * its title under `created`.
 */
export const suppliesSorts = [
  { id: SuppliesSorts.CREATED_AT, title: strings.suppliesFilters.created },
  { id: SuppliesSorts.DELIVER_AT, title: strings.suppliesFilters.deliver },
  { id: SuppliesSorts.SUM, title: strings.suppliesFilters.sum },
  { id: SuppliesSorts.ORDERS_COUNT, title: strings.suppliesFilters.count },
];
