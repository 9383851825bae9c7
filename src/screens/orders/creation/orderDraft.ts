import dayjs from "dayjs";
import type { Field, PaymentGateway } from "@/core/dictionaries";
import type { Address, AddressChanges } from "@/data/addresses/address";
import { isElsewhere } from "@/data/addresses/addressForm";
import type { FieldValue } from "@/data/fields";
import type {
  DiscountChange,
  LineChange,
  Order,
  OrderChanges,
  OrderLine,
  ShippingAddress,
  UnsavedOrder,
} from "@/data/orders/order";
import { type OrderValues, toOrderChanges } from "../card/orderForm";

/** An order that is being put together. */
export interface OrderDraft {
  /** As the store worked it out last; at first nothing, or the order that is repeated. */
  order?: Partial<Order>;
  /** What the user chose of all that prices, delivery and totals follow from. */
  choices: OrderChanges;
}

/** The beginning of an order like an earlier one, unpaid, with today's prices and without what belonged to that day. */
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

/** What the store takes where nothing was chosen. */
const noChoices: OrderChanges = {
  order_lines_attributes: [],
  fields_values_attributes: [],
  client: {},
  delivery_info_attributes: { delivery_variant_id: null },
  not_create_discounts: false,
  discounts_attributes: [],
  custom_status_permalink: null,
};

/** What the store works the order out from. */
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

/** The same for the question which deliveries lead to a place, of which the order may not know yet. */
export function toDeliveryQuestion({ order = {}, choices }: OrderDraft, place: Address): UnsavedOrder {
  return toBuild({ order, choices: { ...choices, ...changeAddress({ order, choices }, place) } }, []);
}

/** What the store saves. The sums are those of its last word. */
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

/** What the form holds, as the store takes it with a new order: empty fields of the store's own are left out. */
export function typedIn(values: OrderValues, fields: readonly Field[]): OrderChanges {
  const {
    shipping_address_attributes,
    fields_values_attributes,
    delivery_variant_id,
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
 * The store's answer without what it repeats of the typing. The form must still know this as typed: it can be typed back
 * while a request runs, and would be lost with the screen.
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

/** What the store works out itself must not come back to it as a wish. */
function withoutPrices(order: Partial<Order>): Partial<Order> {
  const { custom_status, fulfillment_status, delivery_title, delivery_description, delivery_price, margin, ...others } =
    order;
  return others;
}

/** The whole address, of which the user may have chosen only parts. */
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
 * The lines of an unsaved order as the screen shows them. The store gives them no ids that last, so their places take the
 * place of ids. Requests send the lines without these.
 */
export const withPlaces = (lines?: readonly OrderLine[]) => lines?.map((line, index) => ({ ...line, id: index + 1 }));

/** The order without one of the lines that `withPlaces` gave. */
export const withoutLine = (order: Partial<Order>, { id }: LineChange): Partial<Order> => ({
  ...order,
  order_lines: order.order_lines?.filter((_, index) => index + 1 !== id),
});

/**
 * Changes, adds or deletes a line. A variant that is added has one line; a repeated order may have several of it, of which
 * one is changed. Only the changes replace what was chosen for a line: the price shown may be the repeated order's.
 */
export function changeLines(
  { order, choices }: OrderDraft,
  { id, ...line }: LineChange,
  isDeleted: boolean,
  changes: LineChange = line,
): OrderChanges {
  const isAlike = ({ variant_id }: LineChange) => variant_id === line.variant_id;
  const lines = choices.order_lines_attributes ?? [];
  const alikeBefore = order?.order_lines?.slice(0, (id ?? 1) - 1).filter(isAlike).length ?? 0;
  const held = lines.filter(isAlike)[alikeBefore];
  const changed = { ...(held ? { ...held, ...changes } : line), id: null };
  const replaced = lines.flatMap((one) => (one !== held ? one : isDeleted ? [] : changed));
  return { order_lines_attributes: held || isDeleted ? replaced : [...lines, changed] };
}

/** A discount by hand goes before those that the store gives by itself. */
export const addDiscount = ({ choices }: OrderDraft, discount: DiscountChange): OrderChanges => ({
  discounts_attributes: [...(choices.discounts_attributes ?? []), discount],
  not_create_discounts: true,
});

/** In another town there is neither the chosen pick-up point nor the price that a service named. */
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
