/*
 * Works out how a supply looks and what can be done with it, from the supply and the statuses of
 * its orders. Orders are reduced to the permalink of their external status, and cancelled ones are
 * dropped before the rest are judged. That result, with the supply's own status, marketplace and
 * act, decides the next step. The functions keep no state, though the date colour also depends on
 * the current day.
 */
import dayjs from "dayjs";
import { OzonStatuses, WbStatuses } from "@/data/orders/marketplaceStatuses";
import type { Order } from "@/data/orders/order";
import { OzonActFinalStatuses } from "@/data/supplies/ozonActStatuses";
import type { Supply } from "@/data/supplies/supplies";
import { SupplyStatuses } from "@/data/supplies/supplyStatuses";
import { SupplyType } from "@/data/supplies/supplyTypes";
import { formatToDate } from "@/texts/format";
import { strings } from "@/texts/strings";
import type { ColorName } from "@/theme/palettes";

export const supplyTitle = ({ number }: Pick<Supply, "number">) => `${strings.supplies.item} №${number}`;

/** All other supplies are handled as Ozon's. */
export const isWildberries = ({ mirror_supply_type }: Pick<Supply, "mirror_supply_type">) =>
  mirror_supply_type === SupplyType.WB;

export const dateOf = (date?: string | null) => (date ? formatToDate(date) : "-");

/** Orange on the day of delivery, red after it. */
export function getSupplyDateColor({ status, deliver_at }: Pick<Supply, "status" | "deliver_at">): ColorName {
  // A shipped supply can't be late, so its date stays neutral however old it is.
  if (status === SupplyStatuses.SHIPPED || !deliver_at) return "text";
  // Whole days are compared: a delivery due at 10:00 is still orange at 23:00 that day and turns
  // red at midnight.
  if (dayjs().isSame(deliver_at, "day")) return "orange";
  return dayjs().isAfter(deliver_at, "day") ? "red" : "text";
}

type Sent = Pick<Order, "external_status">;

/**
 * Both marketplaces share one list, so an order can be checked without knowing its supply's type.
 */
const CANCELLED: readonly string[] = [WbStatuses.CANCEL, OzonStatuses.CANCELLED, OzonStatuses.CANCELLED_BY_CLIENT];
const AWAITING: readonly string[] = [WbStatuses.COMPLETE, OzonStatuses.AWAITING_DELIVER];
const permalinkOf = ({ external_status }: Sent) => external_status?.permalink ?? "";

export const isCancelled = (order: Sent) => CANCELLED.includes(permalinkOf(order));

/** All but the cancelled orders. */
export const leftOrders = <Known extends Sent>(orders: readonly Known[]) =>
  orders.filter((order) => !isCancelled(order));

/**
 * Cancelled orders don't hold the others back. With no orders left the answer is true, since every
 * accepts an empty list.
 */
export const areOrdersAwaitingDeliver = (orders: readonly Sent[]) =>
  leftOrders(orders).every((order) => AWAITING.includes(permalinkOf(order)));

export type NextStep = "approve" | "act";

/** The next step to take with a supply, or undefined if there is none. */
export function nextStep(supply: Supply, orders: readonly Sent[]): NextStep | undefined {
  if (supply.status !== SupplyStatuses.NEW) return undefined;
  if (isWildberries(supply)) return "approve";
  // An Ozon supply that already has an act needs nothing more here; actState tells how that act is
  // doing.
  if (supply.act) return undefined;
  return areOrdersAwaitingDeliver(orders) ? "act" : "approve";
}

type ActState = "forming" | "failed" | "formed";

const FAILED: readonly string[] = [
  OzonActFinalStatuses.ERROR,
  OzonActFinalStatuses.UNKNOWN_ERROR,
  OzonActFinalStatuses.CANCELLED,
];
const FORMED: readonly string[] = [OzonActFinalStatuses.READY, OzonActFinalStatuses.FORMED];

export function actState({ act }: Pick<Supply, "act">): ActState | undefined {
  if (!act) return undefined;
  // An act without a status counts as formed, while a status found in neither list counts as
  // forming.
  if (!act.status || FORMED.includes(act.status)) return "formed";
  return FAILED.includes(act.status) ? "failed" : "forming";
}
