import { state } from "../../../demo/base/state";
import type { Store } from "../../../demo/base/store";
import { prepareAnswer } from "../../../demo/steering/preparedAnswers";
import { tasks as samples } from "../../../demo/stores/tasks";
import { openDemoStore } from "../../../scripts/demoStore";
import { FiltersNames, filters, setFilter } from "../filters/filters";
import { type TasksFilter, tasksDefaults } from "../filters/tasksFilter";
import {
  createTask,
  deleteTask,
  findTask,
  getTasks,
  orderTasksSelector,
  removeTask,
  taskRecord,
  tasks,
  tasksList,
  updateTask,
} from "./tasks";

function openTasks() {
  const store = openDemoStore({ tasks, filters });
  return {
    ...store,
    listed: () => tasksList.browsed.rows(store.getState()),
    found: () => tasksList.found.rows(store.getState()),
  };
}

const newTask = {
  title: "Water the plants",
  description: "",
  deadline_at: "2030-01-01T09:00:00.000Z",
  complete: false,
  assignee_id: 1,
  order_id: null,
};

test("an order's tasks are a separate list", async () => {
  const { dispatch, getState, listed } = openTasks();
  await dispatch(getTasks({ page: 1 }));
  await dispatch(getTasks({ order_id: 1000 }));
  const { id } = await dispatch(createTask({ ...newTask, order_id: 1000 }));
  expect(listed()).toHaveLength(21);
  const ofOrder = () => orderTasksSelector(getState(), 1000);
  expect(ofOrder()).toMatchObject([{ id, order: { id: 1000, number: 2000 } }]);
  await dispatch(updateTask({ id, data: { complete: true } }));
  expect([listed()[0], ...ofOrder()]).toMatchObject([{ complete: true }, { complete: true }]);
  await dispatch(deleteTask(id));
  expect(ofOrder()).toEqual([]);
});

test("changes show in the list and in the search results", async () => {
  const { dispatch, listed, found } = openTasks();
  await dispatch(getTasks({ page: 1, completed: false }));
  expect(listed().filter(({ complete }) => complete)).toEqual([]);
  const { id } = await dispatch(createTask(newTask));
  expect(listed()[0]?.id).toBe(id);
  await dispatch(getTasks({ page: 1, q: "plants" }));
  await dispatch(updateTask({ id, data: { complete: true } }));
  expect([listed()[0], ...found()]).toMatchObject([
    { id, complete: true },
    { id, complete: true },
  ]);
  await dispatch(deleteTask(id));
  expect(found()).toEqual([]);
  await dispatch(getTasks({ page: 1, q: "plants" }));
  expect(found()).toEqual([]);
});

test("a task that was completed or reassigned leaves the list if it no longer fits the filter", async () => {
  const { dispatch, listed } = openTasks();
  const show = async (params: TasksFilter["params"]) => {
    dispatch(setFilter({ filtersName: FiltersNames.Tasks, filterObject: { ...tasksDefaults, params } }));
    await dispatch(getTasks({ page: 1, ...params }));
    return listed()[1]?.id ?? 0;
  };
  const ids = () => listed().map(({ id }) => id);

  const open = await show({ completed: false });
  await dispatch(updateTask({ id: open, data: { title: "Still to be done" } }));
  expect(ids()[1]).toBe(open);
  await dispatch(updateTask({ id: open, data: { complete: true } }));
  expect(ids()).not.toContain(open);
  expect(ids()).toHaveLength(19);
  await dispatch(updateTask({ id: open, data: { complete: false } }));
  expect(ids()[1]).toBe(open);

  const mine = await show({ assignee: "me" });
  await dispatch(updateTask({ id: mine, data: { complete: true } }));
  expect(ids()).toContain(mine);
  await dispatch(updateTask({ id: mine, data: { assignee_id: 2 } }));
  expect(ids()).not.toContain(mine);
});

test("`findTask` finds a task on any page and changes no list", async () => {
  const { dispatch, listed } = openTasks();
  await dispatch(getTasks({ page: 1, completed: false }));
  const before = listed();
  expect((await dispatch(findTask(30)))?.id).toBe(30);
  await dispatch(deleteTask(30));
  expect(await dispatch(findTask(30))).toBeNull();
  expect(await dispatch(findTask(9999))).toBeNull();
  expect(listed()).toEqual(before.filter(({ id }) => id !== 30));
});

test("a save needs no task in the answer, and the card's next load brings what colleagues have changed", async () => {
  const { dispatch, getState, listed } = openTasks();
  const [task] = await dispatch(getTasks({ page: 1 }));
  const id = task?.id ?? 0;
  prepareAnswer({ method: "PUT", body: {} });
  await dispatch(updateTask({ id, data: { title: "Mine" } }));
  expect(listed()[0]).toEqual({ ...task, title: "Mine" });

  const mugs = state.stores.mugs as Store;
  const load = async () => {
    await dispatch(taskRecord.load(id));
    return taskRecord.select(getState(), id);
  };
  samples.update(mugs, id, { title: "Theirs" });
  expect(await load()).toEqual({ ...task, title: "Theirs" });
  samples.remove(mugs, id);
  expect(await load()).toBeUndefined();
  expect(listed().some((one) => one.id === id)).toBe(false);
});

test.each([
  ["a colleague deleted it first", { status: 404 }, true],
  ["only the answer was lost", { status: 502, lost: true }, true],
  ["the request never reached the store", { status: 502 }, false],
])("deleting a task when %s", async (_, answer, isDeleted) => {
  const { dispatch, listed } = openTasks();
  const [task] = await dispatch(getTasks({ page: 1 }));
  const id = task?.id ?? 0;
  prepareAnswer({ method: "DELETE", ...answer });
  const outcome = await dispatch(removeTask(id)).then(
    () => true,
    () => false,
  );
  expect(outcome).toBe(isDeleted);
  expect(listed().some((task) => task.id === id)).toBe(!isDeleted);
});
