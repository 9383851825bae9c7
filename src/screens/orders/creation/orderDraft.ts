import dayjs from "dayjs";
import type { Field, PaymentGateway } from "@/core/dictionaries";
import type { Address, AddressChanges } from "@/data/addresses/address";
import { isElsewhere } from "@/data/addresses/addressForm";
import type { FieldValue } from "@/data/fields";
import { DELIVERY_VARIANT_PICK_UP } from "@/data/orders/deliveryKinds";
import type {
  DiscountChange,
  LineChange,
  Order,
  OrderChanges,
  ShippingAddress,
  UnsavedOrder,
} from "@/data/orders/order";
import type { DeliveryOffer } from "@/data/orders/orderDelivery";
import { type OrderValues, toOrderChanges } from "../card/orderForm";

/** A new order that isn't saved yet. */
export interface OrderDraft {
  /** The server's last calculation. Before the first one it is the copied order, if any. */
  order?: Partial<Order>;
  /** The user's choices that affect prices, delivery and totals. */
  choices: OrderChanges;
  /** The ids of deleted lines, see `withIds`. */
  deleted?: readonly LineChange["id"][];
}

/** The draft of a copied order: unpaid, at present prices, and without a delivery day in the past. */
export function repeatOrder({ fields_values, custom_status, financial_status, ...repeated }: UnsavedOrder): OrderDraft {
  const order = repeated as Partial<Order>;
  const isPast = !!order.delivery_date && dayjs(order.delivery_date).isBefore(dayjs(), "day");
  return {
    order: isPast ? { ...order, ...noDeliveryTime } : order,
    choices: {
      order_lines_attributes: order.order_lines?.map(({ variant_id, product_id, quantity }) => ({
        variant_id,
        product_id,
        quantity,
        marking_codes: [],
      })),
      client: order.client,
      delivery_info_attributes: order.delivery_info,
      not_create_discounts: !!Number(order.discount),
      discounts_attributes: order.discounts?.map((discount) => ({ ...discount, id: null })),
    },
  };
}

const noDeliveryTime = {
  delivery_date: null,
  delivery_from_hour: null,
  delivery_from_minutes: null,
  delivery_to_hour: null,
  delivery_to_minutes: null,
};

/** The values that are sent for missing choices. */
const noChoices: OrderChanges = {
  order_lines_attributes: [],
  fields_values_attributes: [],
  client: {},
  delivery_info_attributes: { delivery_variant_id: null },
  not_create_discounts: false,
  discounts_attributes: [],
  custom_status_permalink: null,
};

/** The body of the request that calculates the order. */
export function toBuild(
  { order, choices }: OrderDraft,
  payments: readonly PaymentGateway[],
  typed: OrderChanges = {},
): UnsavedOrder {
  if (!order) {
    const isPlaceChosen = !!choices.shipping_address_attributes;
    return { payment_gateway_id: payments[0]?.id, force_location: isPlaceChosen ? undefined : true, ...choices };
  }
  return {
    ...withoutPrices(order),
    ...noChoices,
    ...typed,
    ...choices,
    shipping_address_attributes: addressOf(order, choices, typed),
  };
}

/** The body of the request for the delivery methods to a place, which may not be the order's own yet. */
export function toDeliveryQuestion({ order = {}, choices }: OrderDraft, place: Address): UnsavedOrder {
  return toBuild({ order, choices: { ...choices, ...changeAddress({ order, choices }, place) } }, []);
}

/** The body of the request that creates the order, with the delivery price of the last calculation. */
export function toNewOrder(
  { order = {}, choices }: OrderDraft,
  values: OrderValues,
  fields: readonly Field[],
): OrderChanges {
  const typed = typedIn(values, fields);
  return {
    ...noChoices,
    ...choices,
    ...typed,
    payment_gateway_id: order.payment_gateway_id,
    delivery_variant_id: order.delivery_variant_id,
    delivery_price: order.delivery_price,
    fulfillment_status: order.fulfillment_status,
    shipping_address_attributes: addressOf(order, choices, typed),
  };
}

/** The form's values as the server takes them. Empty custom fields are left out, and what the draft has as its choices. */
export function typedIn(values: OrderValues, fields: readonly Field[]): OrderChanges {
  const {
    shipping_address_attributes,
    fields_values_attributes,
    delivery_variant_id,
    delivery_info_attributes,
    payment_gateway_id,
    custom_status_permalink,
    ...others
  } = toOrderChanges(values, {}, fields);
  return {
    ...others,
    ...filledIn(fields_values_attributes),
    shipping_address_attributes: filledIn(shipping_address_attributes?.fields_values_attributes),
  };
}

const filledIn = (values?: FieldValue[]) =>
  values && { fields_values_attributes: values.filter(({ value }) => typeof value === "string") };

/**
 * Puts the earlier values back for all that is typed in the form, which the answer repeats. The form would take an echo for
 * the saved value: it would bring back text that was deleted during the request, and not ask before the screen is left.
 */
export function withoutTyped(answer: Order, before: Partial<Order> = {}, typed: object = {}): Order {
  const isTyped = ({ field_id }: FieldValue) => field_id in typed;
  const own = (now: FieldValue[] = [], earlier: FieldValue[] = []) => [
    ...now.filter((value) => !isTyped(value)),
    ...earlier.filter(isTyped),
  ];
  const names = Object.keys(typed).filter((name): name is keyof Order => name in answer);
  const address = answer.shipping_address;
  return {
    ...answer,
    ...Object.fromEntries(names.map((name) => [name, before[name]])),
    fields_values: own(answer.fields_values, before.fields_values),
    shipping_address: address && {
      ...address,
      fields_values: own(address.fields_values, before.shipping_address?.fields_values),
    },
  };
}

/** Calculated values are left out, or the server would take them for choices of the user. */
function withoutPrices(order: Partial<Order>): Partial<Order> {
  const { custom_status, fulfillment_status, delivery_title, delivery_description, delivery_price, margin, ...others } =
    order;
  return others;
}

/** The whole address: the user may have changed only parts of it. */
function addressOf(
  { shipping_address }: Partial<Order>,
  choices: OrderChanges,
  typed: OrderChanges,
): AddressChanges<ShippingAddress> {
  const { fields_values = [], ...address } = shipping_address ?? {};
  return {
    ...address,
    fields_values_attributes: fields_values.map((value) => ({ ...value, id: null })),
    ...choices.shipping_address_attributes,
    ...typed.shipping_address_attributes,
  };
}

/**
 * Gives each line an id for the screen. It stays the same when the server calculates the order again, or when another line
 * is deleted, so that a waiting change still finds its line. Requests never contain these ids.
 */
export function withIds<Line extends LineChange>(lines: readonly Line[] = [], deleted: OrderDraft["deleted"] = []) {
  const taken = new Set(deleted);
  return lines.map((line) => {
    let id = (line.variant_id ?? 0) * 1000 + 1;
    while (taken.has(id)) id++;
    taken.add(id);
    return { ...line, id };
  });
}

/** The index of a line that `withIds` has given an id. Without an id it is the first line of the variant. */
const placeOf = ({ id, variant_id }: LineChange, lines: readonly LineChange[], deleted: OrderDraft["deleted"]) =>
  withIds(lines, deleted).findIndex((one) => (id ? one.id === id : one.variant_id === variant_id));

export function withoutLine({ order, choices, deleted = [] }: OrderDraft, line: LineChange): OrderDraft {
  const rest = <Line extends LineChange>(lines: readonly Line[] = []) => {
    const place = placeOf(line, lines, deleted);
    return lines.filter((_, index) => index !== place);
  };
  return {
    order: order && { ...order, order_lines: rest(order.order_lines) },
    choices: { ...choices, order_lines_attributes: rest(choices.order_lines_attributes) },
    deleted: [...deleted, line.id],
  };
}

/**
 * Changes or adds a line. Each variant is added only once, but a copied order may have several lines of it. For a line that
 * exists only `changes` are taken over: the rest of `line`, such as its price, may still be that of the copied order.
 */
export function changeLines(
  { choices, deleted }: OrderDraft,
  line: LineChange,
  changes: LineChange = line,
): OrderChanges {
  const lines = choices.order_lines_attributes ?? [];
  const held = lines[placeOf(line, lines, deleted)];
  const changed = { ...(held ? { ...held, ...changes } : line), id: null };
  return { order_lines_attributes: held ? lines.map((one) => (one === held ? changed : one)) : [...lines, changed] };
}

/** A manual discount turns the store's automatic ones off. */
export const addDiscount = ({ choices }: OrderDraft, discount: DiscountChange): OrderChanges => ({
  discounts_attributes: [...(choices.discounts_attributes ?? []), discount],
  not_create_discounts: true,
});

/** A change of the town removes the pick-up point and the delivery service's price. */
export function changeAddress(
  { order, choices }: OrderDraft,
  change: Partial<Address> & { no_delivery?: boolean },
): OrderChanges {
  const before = { ...order?.shipping_address, ...choices.shipping_address_attributes };
  return {
    shipping_address_attributes: { ...choices.shipping_address_attributes, ...change },
    ...(isElsewhere(before, change) && { delivery_info_attributes: undefined }),
  };
}

/** Takes a delivery method at its present price. A pick-up point that was chosen for it stays. */
export function changeDelivery(
  { order, choices }: OrderDraft,
  { id, type, delivery_info }: DeliveryOffer,
): OrderChanges {
  const held = choices.delivery_info_attributes;
  const hasPoint =
    type === DELIVERY_VARIANT_PICK_UP &&
    id === (choices.delivery_variant_id ?? order?.delivery_variant_id) &&
    (typeof held === "string" || !!held?.outlet);
  return {
    delivery_variant_id: id,
    delivery_info_attributes: hasPoint ? held : (delivery_info ?? undefined),
    delivery_price: undefined,
  };
}

/** The order as the choice of its delivery shows it: with choices that the server may not have calculated yet. */
export function withDelivery({ order, choices }: OrderDraft): Partial<Order> {
  const { delivery_variant_id = order?.delivery_variant_id, delivery_info_attributes: info } = choices;
  return {
    ...order,
    delivery_variant_id,
    delivery_info: typeof info === "string" ? undefined : info,
    shipping_address: { ...order?.shipping_address, ...choices.shipping_address_attributes },
  };
}
