import { fieldErrors } from "../base/failures";
import { refusals } from "../base/refusals";
import type { Store } from "../base/store";
import { fields } from "./fields";
import type { Order, OrderLine } from "./order";
import { coupons, type OrderChanges } from "./orderChanges";
import { variants } from "./products";

type Errors = Record<string, string[] | false | undefined>;

/** Refuses invalid changes, with errors by field. Pieces that the order already holds count as available. */
export function refuseWrongChanges(store: Store, changes: OrderChanges, before: OrderLine[], after: Order) {
  const texts = refusals[store.language];
  const { shipping_address_attributes: address, fields_values_attributes: values = [], coupon } = changes;
  const given = [...values, ...(address?.fields_values_attributes ?? [])];
  refuse({
    "shipping_address.phone": isWrongPhone(address?.phone) && [texts.notPhone],
    "order_lines.quantity": changes.order_lines_attributes && wrongQuantities(store, before, after),
    coupon: coupon !== undefined && !coupons[coupon.trim().toUpperCase()] && [texts.unknownCoupon],
    ...Object.fromEntries(
      fields
        .all(store)
        .filter(({ id, obligatory }) => obligatory && given.some((one) => one.field_id === id && !one.value))
        .map(({ id }) => [`field_${id}`, [texts.empty]]),
    ),
  });
}

/** Refuses a new order that lacks something necessary. */
export function refuseIncomplete(store: Store, order: Order) {
  const { empty, noGoods, notChosen } = refusals[store.language];
  const { full_locality_name, no_delivery } = order.shipping_address;
  refuse({
    name: !order.client_id && [empty],
    items: !order.order_lines.length && [noGoods],
    delivery_variant_id: !order.delivery_variant_id && [notChosen],
    payment_gateway_id: !order.payment_gateway_id && [notChosen],
    address: !full_locality_name && !no_delivery && [empty],
  });
}

function refuse(errors: Errors) {
  const found = Object.entries(errors).filter((entry): entry is [string, string[]] => !!entry[1]);
  if (found.length) throw fieldErrors(Object.fromEntries(found));
}

const isWrongPhone = (phone?: string | null) => !!phone && !/^\+?[\d\s()-]{10,20}$/.test(phone);

function wrongQuantities(store: Store, before: OrderLine[], after: Order) {
  const messages = after.order_lines.flatMap(({ id, variant_id, quantity, title }) => {
    const held = before.find((line) => line.id === id)?.quantity ?? 0;
    const left = (variants.find(store, variant_id)?.quantity ?? Number.POSITIVE_INFINITY) + held;
    return quantity > 0 && (quantity <= held || quantity <= left)
      ? []
      : [`${refusals[store.language].notInStock}: ${title}`];
  });
  return messages.length > 0 && messages;
}
