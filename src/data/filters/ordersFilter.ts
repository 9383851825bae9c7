/*
 * Describes the filter and sorting of the orders, their defaults, and the rows for the built-in
 * views, for deletion and for sorting. The defaults show orders of any status, highest number
 * first. Conditions with several values are lists, where empty means no condition, and those with
 * one value use null, except for `status`, which has "all", and `view_id`, which is undefined.
 */
import type { CustomStatus, DeliveryVariant, PaymentGateway, SalesChannel, StaffUser } from "@/core/dictionaries";
import { strings } from "@/texts/strings";
import { SortTypes } from "../lists/sortTypes";
import type { Order } from "../orders/order";
import type { OrderView } from "../orders/orderViews";

export const FiltersSorts = { NUMBER: "number", DELIVERY_DATE: "delivery_date", TOTAL_PRICE: "total_price" } as const;
export type FiltersSorts = (typeof FiltersSorts)[keyof typeof FiltersSorts];

export type OrdersFilter = {
  /**
   * There is no `false`: null is the choice titled as not deleted, as in deletedFiltersStatuses.
   */
  deleted: true | null;
  delivery_variant: DeliveryVariant["id"][];
  financial_status: Order["financial_status"] | null;
  /**
   * Statuses are identified by permalink here, whereas the other references in this type use ids.
   */
  custom_status: CustomStatus["permalink"][];
  payment_gateway_id: PaymentGateway["id"][];
  sort: FiltersSorts;
  sort_order: SortTypes;
  status: "all" | "open" | "closed";
  sales_channel_id: SalesChannel["id"] | null;
  responsible_user_id: StaffUser["id"] | null;
  /**
   * Not optional, so every filter has to carry the key, even when no view is chosen.
   */
  view_id: OrderView["id"] | undefined;
};

export const ordersDefaults: OrdersFilter = {
  deleted: null,
  delivery_variant: [],
  financial_status: null,
  custom_status: [],
  payment_gateway_id: [],
  sort: FiltersSorts.NUMBER,
  sort_order: SortTypes.DESC,
  status: "all",
  sales_channel_id: null,
  responsible_user_id: null,
  view_id: undefined,
};

/** The views of every store. Those that a store has saved come after them. */
export const views = [
  { id: "all" as const, name: strings.statuses.allOrders },
  { id: "open" as const, name: strings.statuses.opened },
  { id: "closed" as const, name: strings.statuses.closed },
  { id: "deleted" as const, name: strings.statuses.deleted },
  { id: "my_orders" as const, name: strings.statuses.myOrders },
];

export const deletedFiltersStatuses = [
  { key: null, title: strings.statuses.notDeleted },
  { key: true as const, title: strings.statuses.deleted },
];

export const filtersSorts = [
  { id: FiltersSorts.NUMBER, title: strings.sortNumberField },
  { id: FiltersSorts.DELIVERY_DATE, title: strings.sortDeliveryDateField },
  { id: FiltersSorts.TOTAL_PRICE, title: strings.sortTotalField },
];
