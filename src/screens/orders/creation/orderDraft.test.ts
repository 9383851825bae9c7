import { DELIVERY_VARIANT_PICK_UP } from "@/data/orders/deliveryKinds";
import type { Order } from "@/data/orders/order";
import {
  changeAddress,
  changeDelivery,
  changeLines,
  repeatOrder,
  toBuild,
  toNewOrder,
  typedIn,
  withDelivery,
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
  const lines = [1, 2].map((variant_id) => ({ variant_id, quantity: 1 }));
  const held = { choices: { order_lines_attributes: lines } };
  const add = (line: object) => changeLines(held, line).order_lines_attributes;
  expect(add({ variant_id: 1, quantity: 5 })).toEqual([{ variant_id: 1, quantity: 5, id: null }, lines[1]]);
  expect(add({ variant_id: 3, quantity: 1 })).toEqual([...lines, { variant_id: 3, quantity: 1, id: null }]);
});

/** A copied order with lines of these variants, of which the first has one piece, the second two and so on. */
const copyOf = (...variants: (number | null)[]) => {
  const order_lines = variants.map((variant_id, index) => ({ id: 50 + index, variant_id, quantity: index + 1 }));
  return repeatOrder({ ...earlier, order_lines } as never);
};

test("several lines of one variant in a copied order are changed separately", () => {
  const draft = copyOf(7, 7, 7);
  const pressed = withIds(draft.order?.order_lines)[1];
  const { order_lines_attributes: lines } = changeLines(
    draft,
    { ...pressed, sale_price: 10, quantity: 9 },
    { quantity: 9 },
  );
  expect(lines?.map(({ quantity }) => quantity)).toEqual([1, 9, 3]);
  // The shown price may still be that of the earlier order.
  expect(lines?.[1]).not.toHaveProperty("sale_price");
});

test.each([
  ["of other variants", [7, 8, 9]],
  ["of one variant", [7, 7, 7]],
  ["whose products are gone", [null, null, null]],
])("a deletion that had to wait finds its line although another was deleted meanwhile: lines %s", (_, variants) => {
  const draft = copyOf(...variants);
  const [first = {}, second = {}] = withIds(draft.order?.order_lines);
  const { order, choices } = withoutLine(withoutLine(draft, first), second);
  const left = [expect.objectContaining({ quantity: 3 })];
  expect([order?.order_lines, choices.order_lines_attributes]).toEqual([left, left]);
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

test("an accepted delivery method brings its present price; only the pick-up point that was chosen for it stays", () => {
  const point = JSON.stringify({ outlet: { title: "Warehouse" }, price: 90 });
  const choices = { delivery_variant_id: 2, delivery_info_attributes: point, delivery_price: 500 };
  const accept = (offer: object) => changeDelivery({ choices }, { type: DELIVERY_VARIANT_PICK_UP, ...offer } as never);
  expect(accept({ id: 2 })).toEqual({ ...choices, delivery_price: undefined });
  expect(accept({ id: 5 }).delivery_info_attributes).toBeUndefined();
  const delivery_info = { title: "Post", price: 1210 };
  expect(accept({ id: 2, type: "DeliveryVariant::Fixed", delivery_info })).toMatchObject({
    delivery_info_attributes: delivery_info,
  });
});

test("the choice of the delivery shows the last method and town, although they aren't calculated yet", () => {
  const choices = {
    delivery_variant_id: 3,
    delivery_info_attributes: { title: "Post" },
    shipping_address_attributes: { full_locality_name: "Tula" },
  };
  expect(withDelivery({ order: { ...earlier, delivery_variant_id: 2 }, choices })).toMatchObject({
    delivery_variant_id: 3,
    delivery_info: { title: "Post" },
    shipping_address: { country: "RU", full_locality_name: "Tula" },
  });
});

test("an order is created with the last calculated delivery price and what was typed since", () => {
  const order = { ...earlier, delivery_price: 0, payment_gateway_id: 4, delivery_variant_id: 2 };
  // The form may not have rendered with the last answer yet.
  const outdated = { custom_status_permalink: "delivered", delivery_info: { title: "Post" } };
  const values = { comment: "Call first", financial_status: "paid", ...outdated, 8: "15" };
  const fields = [{ id: 8, destiny: 1 }];
  expect(toNewOrder({ order, choices: { delivery_price: 350 } }, values as never, fields as never)).toMatchObject({
    comment: "Call first",
    financial_status: "paid",
    custom_status_permalink: null,
    delivery_info_attributes: { delivery_variant_id: null },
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
