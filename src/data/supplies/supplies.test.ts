import { work } from "@/core/work";
import { openDemoStore } from "../../../scripts/demoStore";
import { attachableOrdersSelector, orders, supplyOrdersSelector } from "../orders/orders";
import { joinSupply } from "./joinSupply";
import {
  approveSupply,
  attachOrders,
  cancelOrders,
  createSupply,
  createSupplyAct,
  getAttachableOrders,
  getSupplies,
  getSupply,
  getSupplyOrders,
  stepSelector,
  supplies,
  suppliesList,
  takeSupplyStep,
} from "./supplies";
import { SupplyStatuses } from "./supplyStatuses";

const OZON = 1;
const WILDBERRIES = 2;

function openSupplies() {
  const store = openDemoStore({ supplies, orders, work });
  return { ...store, listed: () => suppliesList.browsed.rows(store.getState()) };
}

const statusesOf = (orders: { external_status?: { permalink: string } | null }[]) =>
  new Set(orders.map(({ external_status }) => external_status?.permalink));

test("a Wildberries supply is created, gets and loses an order, and is approved", async () => {
  const { dispatch, getState, listed } = openSupplies();
  const shipped = { page: 1, sales_channel_id: WILDBERRIES, supply_statuses: [SupplyStatuses.SHIPPED] };
  await dispatch(getSupplies(shipped));
  expect(new Set(listed().map(({ status }) => status))).toEqual(new Set(["shipped"]));

  const [first, second] = await dispatch(getAttachableOrders({ sales_channel_id: WILDBERRIES }));
  if (!first || !second) throw new Error("Nothing to attach");
  const { id } = await dispatch(createSupply({ order_ids: [first.id], sales_channel_id: WILDBERRIES }));
  // It may not fit the filter, so its page is loaded again.
  expect(suppliesList.browsed.doubtedPage(getState())).toBe(1);
  await dispatch(attachOrders({ supply_id: id, order_ids: [second.id] }));
  expect(listed()[0]).toMatchObject({ id, status: "new", orders_count: 2, has_canceled_orders: false });
  await dispatch(getAttachableOrders({ supply_id: id }));
  const offered = attachableOrdersSelector(getState(), { supply_id: id });
  expect(offered.length).toBeGreaterThan(0);
  expect(offered.map((order) => order.id)).not.toContain(first.id);
  await expect(dispatch(attachOrders({ supply_id: id, order_ids: [first.id] }))).rejects.toMatchObject({
    response: { status: 422 },
  });

  await dispatch(cancelOrders({ supply_id: id, order_ids: [second.id] }));
  await dispatch(approveSupply({ supply_id: id, order_ids: [first.id, second.id] }));
  expect(listed()[0]).toMatchObject({ status: "completed", has_canceled_orders: true });
  await dispatch(getSupplies(shipped));
  expect(listed().map((supply) => supply.id)).not.toContain(id);
  await dispatch(getSupplyOrders(id));
  expect(statusesOf(supplyOrdersSelector(getState(), id))).toEqual(new Set(["complete", "cancel"]));
});

test("an Ozon supply is ready only once its act is, which takes a while", async () => {
  jest.useFakeTimers({ doNotFake: ["nextTick", "setImmediate", "queueMicrotask"] });
  const { dispatch, getState, listed } = openSupplies();
  const filling = { page: 1, sales_channel_id: OZON, supply_statuses: [SupplyStatuses.NEW] };
  await dispatch(getSupplies(filling));
  const [{ id, order_ids_cache: order_ids } = { id: 0, order_ids_cache: [] }] = listed();
  await dispatch(approveSupply({ supply_id: id, order_ids }));
  expect(statusesOf(await dispatch(getSupplyOrders(id)))).toEqual(new Set(["awaiting_deliver", "cancelled"]));
  await dispatch(createSupplyAct(id));
  await dispatch(getSupply(id));
  expect(listed()[0]).toMatchObject({ status: "new", act: { status: "in_process" } });
  await dispatch(getSupplies(filling));
  expect(suppliesList.browsed.doubtedPage(getState())).toBeUndefined();
  jest.advanceTimersByTime(10_000);
  await dispatch(getSupply(id));
  expect(listed()[0]).toMatchObject({ status: "completed", act: { status: "ready" } });
  // Now it has left the filter, so its page is loaded again.
  expect(suppliesList.browsed.doubtedPage(getState())).toBe(1);
  jest.useRealTimers();
});

test("a second call of a step does nothing while it runs, and the supply is reloaded after it", async () => {
  const { dispatch, getState, listed } = openSupplies();
  await dispatch(getSupplies({ page: 1, sales_channel_id: WILDBERRIES, supply_statuses: [SupplyStatuses.NEW] }));
  const [{ id, order_ids_cache: order_ids } = { id: 0, order_ids_cache: [] }] = listed();
  const approve = () => dispatch(takeSupplyStep(id, approveSupply({ supply_id: id, order_ids }), { pause: 0 }));
  expect(await Promise.all([approve(), approve()])).toEqual([true, undefined]);
  expect(statusesOf(supplyOrdersSelector(getState(), id))).toContain("complete");
  expect(stepSelector(getState(), id)).toBeUndefined();

  await expect(
    dispatch(takeSupplyStep(id, attachOrders({ supply_id: id, order_ids }), { pause: 0 })),
  ).rejects.toBeDefined();
  expect(stepSelector(getState(), id)).toBeUndefined();
});

test("an order that a colleague has put into another supply isn't reported as put into the chosen one", async () => {
  const { dispatch, listed } = openSupplies();
  await dispatch(getSupplies({ page: 1, sales_channel_id: WILDBERRIES, supply_statuses: [SupplyStatuses.NEW] }));
  const [chosen, other] = listed().map(({ id }) => id);
  const [order] = await dispatch(getAttachableOrders({ sales_channel_id: WILDBERRIES }));
  if (!chosen || !other || !order) throw new Error("Nothing to choose from");
  const join = (supplyId: number) =>
    dispatch(joinSupply(order.id, attachOrders({ supply_id: supplyId, order_ids: [order.id] }), supplyId));

  await dispatch(attachOrders({ supply_id: other, order_ids: [order.id] }));
  await expect(join(chosen)).rejects.toMatchObject({ response: { status: 422 } });
  // The order is where it should be, as after a lost answer.
  expect(await join(other)).toBe(true);
});
