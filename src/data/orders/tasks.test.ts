import { openDemoStore } from "../../../scripts/demoStore";
import { createTask, deleteTask, findTask, getTasks, orderTasksSelector, tasks, tasksList, updateTask } from "./tasks";

function openTasks() {
  const store = openDemoStore({ tasks });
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

test("the tasks of one order stand beside the list", async () => {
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

test("what is saved shows in the list and in the search", async () => {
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

test("a single task is found wherever it stands, and no list changes by that", async () => {
  const { dispatch, listed } = openTasks();
  await dispatch(getTasks({ page: 1, completed: false }));
  const before = listed();
  expect((await dispatch(findTask(30)))?.id).toBe(30);
  await dispatch(deleteTask(30));
  expect(await dispatch(findTask(30))).toBeNull();
  expect(await dispatch(findTask(9999))).toBeNull();
  expect(listed()).toEqual(before.filter(({ id }) => id !== 30));
});
