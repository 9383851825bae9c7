/*
 * Applies what the app sends about an order to the order itself, changing it in place. Plain
 * fields are copied first, then come lines, extra fields, address and payment title, then delivery
 * and discounts. The totals are settled last, so that they see all these changes. New lines and
 * discounts get ids derived from the order's id.
 */
import { notFound } from "../base/failures";
import type { Store } from "../base/store";
import type { clients } from "./clients";
import { deliveryVariants, paymentGateways } from "./dictionaries";
import { changeValues } from "./fieldValues";
import type { DeliveryInfo, Discount, FieldValue, Order, OrderLine } from "./order";
import { lineOf } from "./orderLines";
import { settleTotals } from "./orderTotals";
import { products, variants } from "./products";
import { type AddressChanges, changeAddress } from "./shippingAddress";

/** An order, or a part of it, as the app sends it. The names of nested parts end in "_attributes". */
export type OrderChanges = Partial<Omit<Order, "delivery_price">> & {
  delivery_price?: number | string | null;
  custom_status_permalink?: string | null;
  client?: Partial<ReturnType<typeof clients.get>> | null;
  coupon?: string;
  /** Start with an address near the store. */
  force_location?: boolean;
  /** The user has set the discounts by hand. */
  not_create_discounts?: boolean;
  order_lines_attributes?: (Partial<OrderLine> & Removable)[];
  discounts_attributes?: (Partial<Discount> & Removable)[];
  fields_values_attributes?: Partial<FieldValue>[];
  shipping_address_attributes?: AddressChanges;
  delivery_info_attributes?: DeliveryInfo | string | null;
};

interface Removable {
  _destroy?: boolean;
}

/** Applies the changes to the order and computes its sums again. */
export function applyChanges(store: Store, order: Order, changes: OrderChanges) {
  for (const key of plainKeys) {
    // Only undefined counts as not sent; null is written and clears the field.
    if (changes[key] !== undefined) Object.assign(order, { [key]: changes[key] });
  }
  // "24.12.2026" is stored as "2026-12-24". A date in another form stays as it was sent, and "" or
  // null gives null.
  if (changes.delivery_date !== undefined) order.delivery_date = isoDate(changes.delivery_date);
  if (changes.financial_status) order.financial_status = changes.financial_status;
  if (changes.custom_status_permalink) order.custom_status = { permalink: changes.custom_status_permalink };
  if (changes.client?.id) order.client_id = changes.client.id;
  if (changes.order_lines_attributes) changeLines(store, order, changes.order_lines_attributes);
  if (changes.fields_values_attributes) changeValues(order.fields_values, changes.fields_values_attributes);
  if (changes.shipping_address_attributes) changeAddress(order.shipping_address, changes.shipping_address_attributes);
  if (changes.payment_gateway_id) {
    order.payment_title = paymentGateways.find(store, changes.payment_gateway_id)?.title ?? "";
  }
  // It reads the order's delivery_variant_id, so it has to follow the loop over the plain keys.
  changeDelivery(store, order, changes);
  changeDiscounts(store, order, changes);
  settleTotals(store, order);
}

const plainKeys = [
  "comment",
  "manager_comment",
  "delivery_from_hour",
  "delivery_from_minutes",
  "delivery_to_hour",
  "delivery_to_minutes",
  "delivery_variant_id",
  "payment_gateway_id",
  "responsible_user_id",
] as const;

/** The order card sends days as "24.12.2026". */
const isoDate = (date: string | null) => date?.replace(/^(\d+)\.(\d+)\.(\d+)$/, "$3-$2-$1") || null;

function changeLines(store: Store, order: Order, lines: NonNullable<OrderChanges["order_lines_attributes"]>) {
  for (const { id, variant_id, _destroy, quantity, sale_price, marking_codes, comment } of lines) {
    const index = order.order_lines.findIndex((line) => line.id === id);
    // A line sent without an id gives index -1, so line is undefined and a new one is made below.
    // The same goes for an id that the order doesn't hold, except with _destroy, which then does
    // nothing.
    let line = order.order_lines[index];
    if (_destroy) {
      if (line) order.order_lines.splice(index, 1);
      continue;
    }
    if (!line) {
      const variant = variants.get(store, variant_id ?? "");
      line = lineOf(nextId(order.order_lines, order.id), products.get(store, variant.product_id), variant, 1);
      order.order_lines.push(line);
    }
    // Here null or undefined keeps the old quantity, 0 is taken as it is, and a text such as "2"
    // becomes a number.
    line.quantity = Number(quantity ?? line.quantity);
    // Each line that is sent becomes fully reserved: 3 ordered and 1 reserved turn into 3 and 3,
    // even if only the comment was changed.
    line.reserved_quantity = line.quantity;
    line.sale_price = Number(sale_price ?? line.sale_price);
    line.marking_codes = marking_codes ?? line.marking_codes;
    line.comment = comment ?? line.comment;
  }
}

/** A price typed by the user comes first, then that of the chosen pick-up point, then the default. */
function changeDelivery(store: Store, order: Order, changes: OrderChanges) {
  const { delivery_variant_id, delivery_price, delivery_info_attributes: sent } = changes;
  const info = typeof sent === "string" ? (JSON.parse(sent) as DeliveryInfo) : sent;
  const variant = deliveryVariants.find(store, order.delivery_variant_id);
  // The steps from here on run from the weakest price to the strongest. With a method at 300, a
  // point at 250 and a typed "199", the price becomes 300, then 250, then 199. Sending a method,
  // even the same one again, drops the old pick-up point.
  if (delivery_variant_id !== undefined) {
    order.delivery_title = variant?.title ?? "";
    order.delivery_price = Number(variant?.price ?? 0);
    order.delivery_info = null;
  }
  if (info) {
    // An object without title and outlet, such as {}, means that no point is chosen: it clears the
    // old one and leaves the price alone.
    const isChosen = !!(info.title || info.outlet);
    order.delivery_info = isChosen ? info : null;
    if (isChosen) order.delivery_price = Number(info.price ?? order.delivery_price);
  }
  if (delivery_price !== undefined) order.delivery_price = Number(delivery_price ?? 0);
}

function changeDiscounts(store: Store, order: Order, { discounts_attributes = [], coupon }: OrderChanges) {
  for (const { id, _destroy, ...sent } of discounts_attributes) {
    const held = order.discounts.find((one) => one.id === id);
    // Sent fields win over held ones, so a change may carry just some of them. A new discount
    // without type_id is a percentage.
    const { type_id = 1, discount, description = "" } = { ...held, ...sent };
    const fields = { type_id, discount: Number(discount), description };
    // An unknown id is an error only without _destroy; no id at all means a new discount.
    if (_destroy) order.discounts = order.discounts.filter((one) => one !== held);
    else if (held) Object.assign(held, fields);
    else if (id) throw notFound();
    else addDiscount(order, fields);
  }
  // Case and outer spaces don't matter: " summer " finds SUMMER. An unknown code is passed over
  // without an error.
  const given = coupon && coupons[coupon.trim().toUpperCase()];
  if (given) addDiscount(order, { ...given, description: `${store.language === "en" ? "Coupon" : "Купон"} ${coupon}` });
}

/**
 * The first discount of order 12 gets id 12001; if the highest id is 12004, the next is 12005.
 */
export function addDiscount(order: Order, fields: Pick<Discount, "type_id" | "discount" | "description">) {
  order.discounts.push({ id: nextId(order.discounts, order.id), amount: 0, percent: 0, ...fields });
}

/** The valid coupon codes. */
export const coupons: Partial<Record<string, Pick<Discount, "type_id" | "discount">>> = {
  SUMMER: { type_id: 1, discount: 10 },
  GIFT: { type_id: 2, discount: 300 },
};

/** Ids of an order's parts begin with its own id, so that no two orders share one. */
const nextId = (parts: { id: number }[], orderId = 0) => Math.max(orderId * 1000, ...parts.map(({ id }) => id)) + 1;
