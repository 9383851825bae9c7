import type { Field } from "@/core/dictionaries";
import { ADDRESS_DESTINY, CHECKBOX_FIELD, ORDER_DESTINY, TEXT_FIELD } from "@/data/fields";
import type { Order } from "@/data/orders/order";
import { addsOwnValues, getOrderValues, toOrderChanges } from "./orderForm";

const fields = [
  { id: 1, type: TEXT_FIELD, destiny: ADDRESS_DESTINY },
  { id: 2, type: CHECKBOX_FIELD, destiny: ORDER_DESTINY },
  { id: 3, type: TEXT_FIELD, destiny: ORDER_DESTINY },
] as Field[];

const order = {
  comment: "Ring twice",
  // Servers may hold two values for one field: the first counts.
  fields_values: [
    { id: 20, field_id: 2, value: "1" },
    { id: 21, field_id: 2, value: "0" },
  ],
  shipping_address: { name: "Anna", fields_values: [{ id: 10, field_id: 1, value: "12B" }] },
} as Order;

test("the form has the custom fields of the order and of its address, with check boxes as booleans", () => {
  expect(getOrderValues(order, fields)).toMatchObject({ 1: "12B", 2: true, shipping_address: { name: "Anna" } });
});

test("changes are sent in the server's structure, with the ids of existing values", () => {
  const changes = { 1: "", 2: false, 3: "new", comment: "", shipping_address: { phone: "+7" } };
  expect(toOrderChanges(changes, order, fields)).toEqual({
    comment: "",
    fields_values_attributes: [
      { id: 20, field_id: 2, value: "0" },
      { field_id: 3, value: "new" },
    ],
    shipping_address_attributes: { phone: "+7", fields_values_attributes: [{ id: 10, field_id: 1, value: "" }] },
  });
  expect([addsOwnValues(changes, order), addsOwnValues({ 1: "", comment: "" }, order)]).toEqual([true, false]);
  expect(toOrderChanges({ delivery_date: "01.02.2030" }, order, fields)).toEqual({ delivery_date: "01.02.2030" });
});
