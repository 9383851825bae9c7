/*
 * Runs the loaders of the newest records against a demo store, to check their order and that they
 * leave the lists alone.
 */
import { openDemoStore } from "../../../scripts/demoStore";
import { clients, createClient, findClients } from "../clients/clients";
import { getNewestOrders, orders } from "../orders/orders";
import { createTask, getNewestTasks, tasks } from "../orders/tasks";

test("the newest records start with the one created last, clients are found by a text, and none are added to a list", async () => {
  const { dispatch, getState } = openDemoStore({ clients, orders, tasks });
  const before = getState();
  const numbers = (await dispatch(getNewestOrders())).map(({ number }) => number);
  // Sorts a copy, since sort changes its array in place and would make the comparison pass for any
  // order.
  expect(numbers).toEqual([...numbers].sort((a, b) => b - a));
  // Loading the newest orders must leave the whole state as it was.
  expect(getState()).toEqual(before);

  const client = await dispatch(createClient({ name: "Olga", phone: "+79990000000" }));
  expect((await dispatch(findClients({ q: "+79990000000" }))).map(({ id }) => id)).toEqual([client.id]);
  const task = { title: "Call", description: null, complete: false, assignee_id: null, order_id: null };
  // The deadline lies in the past, so the task can't owe its first place to a late deadline.
  const { id } = await dispatch(createTask({ ...task, deadline_at: "2020-01-01T10:00:00Z" }));
  expect((await dispatch(getNewestTasks()))[0]?.id).toBe(id);
});
