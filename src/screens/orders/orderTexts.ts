import type { Order } from "@/data/orders/order";
import { getSymbol } from "@/texts/currency";
import { formatToDate } from "@/texts/format";
import { strings } from "@/texts/strings";

/** The order's total in whole units of its currency. */
export const totalOf = ({ total_price, currency_code }: Order) =>
  `${Math.round(Number(total_price))} ${getSymbol(currency_code)}`;

type DeliveryTime = Pick<
  Order,
  "delivery_date" | "delivery_from_hour" | "delivery_from_minutes" | "delivery_to_hour" | "delivery_to_minutes"
>;

/** The delivery day and time, or undefined if there is none. */
export function deliveryTime(order: DeliveryTime): string | undefined {
  if (!hasDeliveryTime(order)) return undefined;
  const { delivery_date, delivery_from_hour, delivery_to_hour } = order;
  const from = timeText(strings.fromLabel, delivery_from_hour, order.delivery_from_minutes);
  const to = timeText(strings.toLabel, delivery_to_hour, order.delivery_to_minutes);
  const hours = hasHours(order) ? [from, to].filter(Boolean).join(" ") : undefined;
  return [delivery_date && formatToDate(delivery_date), hours].filter(Boolean).join(", ");
}

export const hasDeliveryTime = (order: DeliveryTime) => !!order.delivery_date || hasHours(order);

const hasHours = ({ delivery_from_hour, delivery_to_hour }: DeliveryTime) => !!delivery_from_hour || !!delivery_to_hour;

const timeText = (label: string, hour?: number | null, minutes?: number | null) =>
  hour === null || hour === undefined ? "" : `${label.toLowerCase()} ${twoDigits(hour)}:${twoDigits(minutes)}`;

const twoDigits = (value?: number | null) => String(value ?? 0).padStart(2, "0");
