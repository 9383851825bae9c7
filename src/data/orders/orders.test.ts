import { state as demo } from "../../../demo/base/state";
import { prepareAnswer } from "../../../demo/steering/preparedAnswers";
import { orders as demoOrders } from "../../../demo/stores/orders";
import { variants } from "../../../demo/stores/products";
import { openDemoStore } from "../../../scripts/demoStore";
import { type OrdersFilter, ordersDefaults } from "../filters/ordersFilter";
import { approveSupply, getSupplies, getSupplyOrders } from "../supplies/supplies";
import type { Order } from "./order";
import {
  buildOrder,
  clientOrdersSelector,
  createOrder,
  deleteOrder,
  getClientOrders,
  getOrder,
  getOrders,
  orderRecord,
  orders,
  ordersList,
  restoreOrders,
  updateOrder,
} from "./orders";

function openOrders() {
  const store = openDemoStore({ orders });
  return {
    ...store,
    browse: (page: number, filter: Partial<OrdersFilter> = {}) =>
      store.dispatch(getOrders({ page, ...ordersDefaults, ...filter })),
    search: (q: string, page = 1) => store.dispatch(getOrders({ page, q })),
    browsed: () => ordersList.browsed.rows(store.getState()),
    found: () => ordersList.found.rows(store.getState()),
  };
}

const idsOf = (list: Order[]) => list.map(({ id }) => id);

test("pages are added to the list, newest first, until an empty one ends it", async () => {
  const { browse, browsed, getState } = openOrders();
  await browse(1);
  await browse(2);
  const numbers = browsed().map(({ number }) => number);
  expect(numbers).toHaveLength(40);
  expect(numbers).toEqual([...numbers].sort((a, b) => b - a));
  prepareAnswer({ path: "*/orders.json", body: [] });
  await browse(3);
  expect(browsed()).toHaveLength(40);
  expect(ordersList.browsed.nextPage(getState())).toBeNull();
});

test("a phone number is found in any format, and an order by the marketplace's number", async () => {
  const { search, found } = openOrders();
  const [order] = await search("12998");
  const phone = order?.shipping_address?.phone ?? "";
  const written = phone.replace(/^\+7(...)(...)(..)(..)$/, "+7 ($1) $2-$3-$4");
  expect(written).toMatch(/^\+7 \(\d{3}\) \d{3}-\d\d-\d\d$/);
  await search(written);
  expect(idsOf(found())).toContain(order?.id);

  const shop = demo.stores.mugs;
  if (!shop) throw new Error();
  const sold = demoOrders.all(shop).find(({ external_service }) => external_service === "ozon");
  await search(sold?.external_id ?? "");
  expect(idsOf(found())).toEqual([sold?.id]);
});

const filters: [Partial<OrdersFilter>, (order: Order) => unknown][] = [
  [{ deleted: true }, (order) => order.archived],
  [{ delivery_variant: [1, 3] }, (order) => [1, 3].includes(order.delivery_variant_id ?? 0)],
  [{ financial_status: "pending" }, (order) => order.financial_status === "pending"],
  [{ custom_status: ["packed", "new"] }, (order) => /^(packed|new)$/.test(order.custom_status?.permalink ?? "")],
  [{ payment_gateway_id: [2] }, (order) => order.payment_gateway_id === 2],
  [{ status: "open" }, (order) => !/delivered|declined|returned/.test(order.custom_status?.permalink ?? "")],
  [{ status: "closed" }, (order) => /delivered|declined|returned/.test(order.custom_status?.permalink ?? "")],
  [{ sales_channel_id: 1 }, (order) => order.external_service === "ozon"],
  [{ responsible_user_id: 2 }, (order) => order.responsible_user_id === 2],
  [{ view_id: 1 }, (order) => order.financial_status === "paid"],
];

test("orders are filtered by each key, and sorted by sum and by delivery date", async () => {
  const { browse, browsed } = openOrders();
  for (const [filter, isRight] of filters) {
    await browse(1, filter);
    expect([filter, browsed().length]).toEqual([filter, 20]);
    const wrong = browsed().filter((order) => !isRight(order) || order.archived !== Boolean(filter.deleted));
    expect([filter, ...wrong]).toEqual([filter]);
  }
  await browse(1, { sort: "total_price", sort_order: "asc" });
  const sums = browsed().map(({ total_price }) => Number(total_price));
  expect(sums).toEqual([...sums].sort((a, b) => a - b));
  await browse(1, { sort: "delivery_date" });
  const days = browsed().map(({ delivery_date }) => delivery_date);
  expect(days).toEqual([...days].sort().reverse());
});

test("a refused list sets `noAccess`, until it loads again", async () => {
  const { browse, browsed, getState } = openOrders();
  const isRefused = () => ordersList.noAccess(getState());
  await browse(1);
  const { permissions } = demo.stores.mugs ?? {};
  const without = { owner: false, shop_admin: false, orders_reading: false };
  Object.assign(permissions ?? {}, without);
  await expect(browse(1)).rejects.toMatchObject({ response: { status: 403 } });
  expect([isRefused(), browsed()]).toEqual([true, []]);
  Object.assign(permissions ?? {}, { orders_reading: true });
  await browse(1);
  expect([isRefused(), browsed().length]).toEqual([false, 20]);
});

test("a client's orders and an order that was only opened are not added to the list", async () => {
  const { dispatch, browsed, getState } = openOrders();
  const listed = await dispatch(getClientOrders(7));
  await dispatch(getClientOrders(8));
  await dispatch(getOrder({ id: 1 }));
  expect(browsed()).toEqual([]);
  expect(listed.every(({ client }) => client?.id === 7)).toBe(true);
  expect(clientOrdersSelector(getState(), 7)).toEqual(listed);
  expect(orderRecord.select(getState(), 1)?.number).toBe(1001);
});

test("an order that is loaded keeps what lists leave out", async () => {
  const { dispatch, browse, getState } = openOrders();
  const listed = (await browse(1))[0] as Order;
  const whole = await dispatch(getOrder({ id: listed.id }));
  expect(Object.keys(whole.shipping_address ?? {})).not.toEqual(Object.keys(listed.shipping_address ?? {}));
  await browse(1);
  expect(orderRecord.select(getState(), listed.id)).toEqual(whole);
});

test("an order that only its supply's list knows has no card before its marketplace is known", async () => {
  const { dispatch, getState } = openOrders();
  const [supply] = await dispatch(getSupplies({ page: 1 }));
  const [order] = await dispatch(getSupplyOrders(supply?.id ?? 0));
  const id = order?.id ?? 0;
  expect(orderRecord.select(getState(), id)).toBeUndefined();
  await dispatch(getOrder({ id }));
  expect(orderRecord.select(getState(), id)?.external_service).toBeTruthy();
});

test("after a supply's step its orders' page is loaded again: the answer lacks their new statuses", async () => {
  const { dispatch, browse, getState } = openOrders();
  const [order] = await browse(1);
  const [supply] = await dispatch(getSupplies({ page: 1 }));
  await dispatch(approveSupply({ supply_id: supply?.id ?? 0, order_ids: [order?.id ?? 0] }));
  expect(ordersList.browsed.doubtedPage(getState())).toBe(1);
});

test("an order is calculated, created, found, changed, deleted and restored", async () => {
  const { dispatch, getState, browse, browsed, search, found } = openOrders();
  const shop = demo.stores.mugs;
  if (!shop) throw new Error("The store is missing");
  const variant = variants.all(shop).find(({ quantity }) => Number(quantity) > 20);
  if (!variant) throw new Error("No variant is in stock");
  const stock = Number(variant.quantity);
  const price = Number(variant.price);

  const first = await dispatch(buildOrder({ data: { payment_gateway_id: 1, force_location: true } }));
  const choices = {
    payment_gateway_id: 1,
    delivery_variant_id: 1,
    client: { id: 12 },
    order_lines_attributes: [{ variant_id: variant.id, quantity: 10 }],
    discounts_attributes: [{ type_id: 2, discount: "100" }],
    not_create_discounts: true,
    shipping_address_attributes: first.shipping_address ?? {},
  };
  const built = await dispatch(buildOrder({ data: choices }));
  expect(built).toMatchObject({ items_price: price * 10, total_price: price * 10 - 100 + 350, client: { id: 12 } });

  await browse(1, { status: "closed" });
  await expect(dispatch(createOrder({ data: { ...choices, client: {} } }))).rejects.toMatchObject({
    response: { status: 422, data: { name: [expect.any(String)] } },
  });
  const { id, number } = await dispatch(createOrder({ data: choices }));
  expect(browsed()[0]).toMatchObject({ id, total_price: built.total_price });
  expect(variant.quantity).toBe(stock - 10);
  await search(`№${number}`);
  expect(idsOf(found())).toEqual([id]);

  const [line] = browsed()[0]?.order_lines ?? [];
  await dispatch(updateOrder({ id, data: { order_lines_attributes: [{ id: line?.id, quantity: 2 }], comment: "Hi" } }));
  expect(found()[0]).toMatchObject({ items_price: price * 2, comment: "Hi" });
  const tooMany = { order_lines_attributes: [{ id: line?.id, quantity: stock + 1 }] };
  await expect(dispatch(updateOrder({ id, data: tooMany }))).rejects.toMatchObject({
    response: { data: { "order_lines.quantity": [expect.any(String)] } },
  });
  expect(variant.quantity).toBe(stock - 2);

  await dispatch(deleteOrder({ id }));
  expect(found()).toEqual([]);
  expect(orderRecord.select(getState(), id)?.archived).toBe(true);
  await browse(1, { deleted: true });
  expect(browsed()[0]?.id).toBe(id);
  await dispatch(restoreOrders({ ids: [id] }));
  expect(idsOf(browsed())).not.toContain(id);
  expect(orderRecord.select(getState(), id)?.archived).toBe(false);
  expect(demoOrders.get(shop, id).archived).toBe(false);
});
