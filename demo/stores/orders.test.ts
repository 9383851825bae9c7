/*
 * Dispatches the app's order requests against a demo store and checks what comes back: the history
 * entries that a change leaves, and the address rule for new orders. Each test opens its own
 * store.
 */
import { buildOrder, createOrder, getOrder, orders, updateOrder } from "@/data/orders/orders";
import { openDemoStore } from "../../scripts/demoStore";

test("an order's history says what was changed, and by whom", async () => {
  const { dispatch } = openDemoStore({ orders });
  const { order_changes: former = [], order_lines: [line] = [] } = await dispatch(getOrder({ id: 11_998 }));
  expect(former[0]?.full_description).toBe("Placed on the site");
  const data = {
    comment: "Ring twice",
    custom_status_permalink: "packed",
    order_lines_attributes: [{ id: line?.id, quantity: 7 }],
  };
  const { order_changes = [] } = await dispatch(updateOrder({ id: 11_998, data }));
  // New entries come after the former ones, so cutting those off leaves what this update wrote.
  // The first is matched by a pattern because the test doesn't fix the former status.
  expect(order_changes.slice(former.length).map(({ full_description }) => full_description)).toEqual([
    expect.stringMatching(/^Вера Орлова: status from .* to “Packed”$/),
    `Вера Орлова: ${line?.title} × 7`,
    "Вера Орлова: comment: Ring twice",
  ]);
});

test("an order with pick-up from the shop can be made without an address", async () => {
  const { dispatch } = openDemoStore({ orders });
  const data = {
    client: { id: 5 },
    order_lines_attributes: [{ variant_id: 1, quantity: 1 }],
    delivery_variant_id: 2,
    payment_gateway_id: 1,
  };
  await expect(dispatch(createOrder({ data }))).rejects.toMatchObject({
    response: { data: { address: [expect.any(String)] } },
  });
  const withoutAddress = { ...data, shipping_address_attributes: { no_delivery: true } };
  // Building computes an order without saving it, so the flag is checked before anything is
  // created.
  const { shipping_address } = await dispatch(buildOrder({ data: withoutAddress }));
  expect(shipping_address?.no_delivery).toBe(true);
  // The single entry is the one written when the order is taken.
  expect((await dispatch(createOrder({ data: withoutAddress }))).order_changes).toHaveLength(1);
});
