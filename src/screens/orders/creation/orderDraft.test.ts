import type { Order } from "@/data/orders/order";
import {
  changeAddress,
  changeLines,
  repeatOrder,
  toBuild,
  toNewOrder,
  typedIn,
  withIds,
  withoutLine,
  withoutTyped,
} from "./orderDraft";

const earlier = {
  custom_status: { permalink: "delivered" },
  fulfillment_status: "delivered",
  financial_status: "paid",
  delivery_date: "2020-02-01",
  delivery_from_hour: 10,
  delivery_price: 350,
  comment: "Ring twice",
  fields_values: [{ id: 3, field_id: 9, value: "For Olga" }],
  discount: "50.0",
  discounts: [{ id: 4, type_id: 2, discount: 50 }],
  client: { id: 5, name: "Olga" },
  delivery_info: { title: "Locker 7" },
  shipping_address: {
    country: "RU",
    full_locality_name: "Moscow",
    name: "Olga",
    fields_values: [{ id: 6, field_id: 8, value: "12" }],
  },
  order_lines: [
    { id: 1, variant_id: 7, product_id: 2, quantity: 2, sale_price: 10, marking_codes: ["a"], title: "Mug" },
  ],
} as Partial<Order>;

test("a copied order keeps its products, but not its prices, payment, status, marking codes and delivery day", () => {
  const data = toBuild(repeatOrder(earlier as never), []);
  expect(data).toMatchObject({
    delivery_date: null,
    delivery_from_hour: null,
    comment: "Ring twice",
    not_create_discounts: true,
    discounts_attributes: [{ id: null, type_id: 2, discount: 50 }],
    order_lines_attributes: [{ variant_id: 7, product_id: 2, quantity: 2, marking_codes: [] }],
    fields_values_attributes: [],
    custom_status_permalink: null,
    shipping_address_attributes: { name: "Olga", fields_values_attributes: [{ id: null, field_id: 8, value: "12" }] },
  });
  const left = [
    "custom_status",
    "fulfillment_status",
    "financial_status",
    "delivery_price",
    "force_location",
    "fields_values",
  ];
  expect(Object.keys(data).filter((key) => left.includes(key))).toEqual([]);
  expect(data.order_lines_attributes?.[0]).not.toHaveProperty("sale_price");
});

test("an empty order begins with an address near the store, unless one was chosen already", () => {
  const payments = [{ id: 4, title: "Cash" }];
  expect(toBuild({ choices: {} }, payments)).toEqual({ payment_gateway_id: 4, force_location: true });
  const choices = { shipping_address_attributes: { country: "KZ" } };
  expect(toBuild({ choices }, payments)).toMatchObject({ ...choices, force_location: undefined });
});

test("a variant that is added again replaces its line", () => {
  const draft = (lines: object[]) => ({ choices: { order_lines_attributes: lines } });
  const held = draft([
    { variant_id: 1, quantity: 1 },
    { variant_id: 2, quantity: 1 },
  ]);
  const ids = (line: object, isDeleted = false) =>
    changeLines(held, line, isDeleted).order_lines_attributes?.map(({ variant_id, quantity }) => [
      variant_id,
      quantity,
    ]);
  expect(ids({ variant_id: 1, quantity: 5 })).toEqual([
    [1, 5],
    [2, 1],
  ]);
  expect(ids({ variant_id: 3, quantity: 1 })).toEqual([
    [1, 1],
    [2, 1],
    [3, 1],
  ]);
  expect(ids({ variant_id: 1 }, true)).toEqual([[2, 1]]);
  expect(ids({ variant_id: 4 }, true)).toEqual([
    [1, 1],
    [2, 1],
  ]);
});

test("several lines of one variant in a copied order are changed separately", () => {
  const line = { variant_id: 7, product_id: 2, quantity: 1 };
  const lines = [line, { ...line, quantity: 2 }, { ...line, quantity: 3 }].map((one, index) => ({
    ...one,
    id: 50 + index,
  }));
  const draft = repeatOrder({ ...earlier, order_lines: lines } as never);
  const pressed = withIds(draft.order?.order_lines)[1];
  const change = (isDeleted: boolean) =>
    changeLines(draft, { ...line, id: pressed?.id, sale_price: 10, quantity: 9 }, isDeleted, { quantity: 9 })
      .order_lines_attributes;
  const quantities = (isDeleted: boolean) => change(isDeleted)?.map(({ quantity }) => quantity);
  expect(quantities(false)).toEqual([1, 9, 3]);
  expect(quantities(true)).toEqual([1, 3]);
  // The shown price may still be that of the earlier order.
  expect(change(false)?.[1]).not.toHaveProperty("sale_price");
});

test("a change that had to wait finds its line although another one was removed meanwhile", () => {
  const order_lines = [7, 8, 9].map((variant_id) => ({ variant_id, quantity: 1 }));
  const draft = repeatOrder({ ...earlier, order_lines } as never);
  const [first, second] = withIds(draft.order?.order_lines);
  const remove = ({ order = {}, choices }: typeof draft, line = first) => ({
    order: withoutLine(order, line as never),
    choices: changeLines({ choices }, line as never, true),
  });
  const { order, choices } = remove(remove(draft), second);
  expect([order.order_lines, choices.order_lines_attributes]).toEqual([
    [expect.objectContaining({ variant_id: 9 })],
    [expect.objectContaining({ variant_id: 9 })],
  ]);
});

test("a change of the town removes the pick-up point, a change of the street doesn't; the name stays", () => {
  const draft = repeatOrder(earlier as never);
  const change = (address: object) => ({ ...draft.choices, ...changeAddress(draft, address) });
  expect(change({ full_locality_name: "Moscow", street: "Lenina" }).delivery_info_attributes).toBeDefined();
  const moved = change({ full_locality_name: "Saint Petersburg" });
  expect(moved.delivery_info_attributes).toBeUndefined();
  expect(toBuild({ ...draft, choices: moved }, []).shipping_address_attributes).toMatchObject({
    full_locality_name: "Saint Petersburg",
    name: "Olga",
  });
});

test("an order is created with the last calculated delivery price and what was typed since", () => {
  const order = { ...earlier, delivery_price: 0, payment_gateway_id: 4, delivery_variant_id: 2 };
  const values = { comment: "Call first", financial_status: "paid", custom_status_permalink: "delivered", 8: "15" };
  const fields = [{ id: 8, destiny: 1 }];
  expect(toNewOrder({ order, choices: { delivery_price: 350 } }, values as never, fields as never)).toMatchObject({
    comment: "Call first",
    financial_status: "paid",
    custom_status_permalink: null,
    delivery_price: 0,
    payment_gateway_id: 4,
    shipping_address_attributes: { name: "Olga", fields_values_attributes: [{ field_id: 8, value: "15" }] },
  });
  const choices = { custom_status_permalink: "packed" };
  expect(toNewOrder({ order, choices }, values as never, [])).toMatchObject(choices);
});

test("typed values are sent with each calculation, and still count as unsaved after its answer", () => {
  const fields = [{ id: 8, destiny: 1 }, { id: 9 }, { id: 10 }] as never;
  const typed = typedIn({ comment: "Call first", 8: "15", 9: "Blue", 10: null, 11: undefined } as never, fields);
  const order = { comment: "", fields_values: [{ field_id: 11, value: "1" }] };
  const data = toBuild({ order, choices: {} }, [], typed);
  expect(data).toMatchObject({
    comment: "Call first",
    fields_values_attributes: [{ field_id: 9, value: "Blue" }],
    shipping_address_attributes: { fields_values_attributes: [{ field_id: 8, value: "15" }] },
  });

  const answer = { comment: "Call first", total_price: 5, fields_values: [{ field_id: 9, value: "Blue" }] } as Order;
  const kept = withoutTyped(answer, order, { comment: "Call first", 9: "Blue" });
  expect(kept).toMatchObject({ comment: "", total_price: 5, fields_values: [] });
});
