import type { DeepPartial } from "react-hook-form";
import type { Field } from "@/core/dictionaries";
import { formatOrderErrors, type OrderErrors } from "@/core/requests/formErrors";
import { ADDRESS_DESTINY, CHECKBOX_FIELD, type FieldValue } from "@/data/fields";
import type { Order, OrderChanges, ShippingAddress } from "@/data/orders/order";

/** The values of the form on an order's card. Custom fields are named by their ids. */
export type OrderValues = OwnValues &
  Pick<
    Order,
    | "comment"
    | "manager_comment"
    | "delivery_date"
    | "delivery_from_hour"
    | "delivery_from_minutes"
    | "delivery_to_hour"
    | "delivery_to_minutes"
    | "delivery_variant_id"
    | "delivery_info"
    | "payment_gateway_id"
    | "responsible_user_id"
    | "financial_status"
  > & {
    custom_status_permalink?: string;
    shipping_address: Pick<ShippingAddress, "name" | "middlename" | "surname" | "phone">;
  };

/** The values of custom fields by the ids of the fields. */
export type OwnValues = Record<`${number}`, string | number | boolean | null>;

export function getOrderValues(order: Order, fields: readonly Field[]): OrderValues {
  const { name, middlename, surname, phone } = order.shipping_address ?? {};
  return {
    ...getOwnValues(ownValuesOf(order), fields),
    comment: order.comment,
    manager_comment: order.manager_comment,
    delivery_date: order.delivery_date,
    delivery_from_hour: order.delivery_from_hour,
    delivery_from_minutes: order.delivery_from_minutes,
    delivery_to_hour: order.delivery_to_hour,
    delivery_to_minutes: order.delivery_to_minutes,
    delivery_variant_id: order.delivery_variant_id,
    delivery_info: order.delivery_info,
    payment_gateway_id: order.payment_gateway_id,
    responsible_user_id: order.responsible_user_id,
    financial_status: order.financial_status,
    custom_status_permalink: order.custom_status?.permalink,
    shipping_address: { name, middlename, surname, phone },
  };
}

/** Converts stored values for the form: the server keeps checkboxes as "0" and "1". */
const getOwnValues = (stored: readonly FieldValue[], fields: readonly Field[]): OwnValues =>
  Object.fromEntries(
    // Of several values for one field the first counts, which is also the one that a change replaces.
    [...stored].reverse().map(({ field_id, value }) => {
      const isTick = fields.find(({ id }) => id === field_id)?.type === CHECKBOX_FIELD;
      return [field_id, isTick ? !!Number.parseInt(value ?? "", 10) : value];
    }),
  );

/** Converts changes of the form for the server. A method that the order has already keeps its pick-up point or tariff. */
export function toOrderChanges(
  { shipping_address, delivery_info, ...changes }: DeepPartial<OrderValues>,
  order: Partial<Order>,
  fields: readonly Field[],
): OrderChanges {
  const others = Object.entries(changes).filter(([name]) => !isFieldId(name));
  const own = toFieldValues(changes as OwnValues, ownValuesOf(order));
  const isOfAddress = ({ field_id }: FieldValue) =>
    fields.find(({ id }) => id === field_id)?.destiny === ADDRESS_DESTINY;
  const ofAddress = own.filter(isOfAddress);
  const ofOrder = own.filter((value) => !isOfAddress(value));
  const { delivery_variant_id: method } = changes;
  const info = delivery_info ?? (method && method === order.delivery_variant_id && order.delivery_info);

  return {
    ...Object.fromEntries(others),
    ...(info && { delivery_info_attributes: JSON.stringify(info) }),
    ...(ofOrder.length > 0 && { fields_values_attributes: ofOrder }),
    ...((shipping_address || ofAddress.length > 0) && {
      shipping_address_attributes: {
        ...shipping_address,
        ...(ofAddress.length > 0 && { fields_values_attributes: ofAddress }),
      },
    }),
  };
}

/** A value that exists is sent with its id, or the server would add a second one for the field. */
const toFieldValues = (values: OwnValues, stored: readonly FieldValue[]): FieldValue[] =>
  Object.entries(values)
    .filter(([name]) => isFieldId(name))
    .map(([name, value]) => {
      const id = stored.find(({ field_id }) => field_id === Number(name))?.id;
      return {
        ...(id && { id }),
        field_id: Number(name),
        value: typeof value === "boolean" ? String(Number(value)) : (value as string | null),
      };
    });

/** The messages of a refused save by field name, without those about the client, who isn't changed here. */
export function getOrderErrors(_: unknown, body: Record<string, unknown>) {
  const { client, clientErrors, ...errors } = formatOrderErrors(body);
  return errors as Record<string, Extract<OrderErrors[string], string>>;
}

const ownValuesOf = ({ fields_values, shipping_address }: Partial<Order>) => [
  ...(fields_values ?? []),
  ...(shipping_address?.fields_values ?? []),
];

/** Whether a custom field is changed for which the order has no value yet. */
export const addsOwnValues = (changes: object, order: Order) =>
  Object.keys(changes).some(
    (name) => isFieldId(name) && !ownValuesOf(order).some(({ field_id }) => field_id === Number(name)),
  );

const isFieldId = (name: string) => /^\d+$/.test(name);
