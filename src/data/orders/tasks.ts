import { createSlice } from "@reduxjs/toolkit";
import type { StaffUser } from "@/core/dictionaries";
import type { Query } from "@/core/query";
import { createThunk } from "@/core/requests";
import { checkAuthorizationFailure, logout } from "@/core/session";
import type { RootState } from "@/core/state";
import { createSteadySelector } from "../lists/createSteadySelector";
import { createSide } from "../lists/pagedList";
import type { Order } from "./order";

/** Something that the store's staff have to do. */
export interface Task {
  id: number;
  title: string;
  description: string | null;
  /** As ISO 8601. */
  deadline_at: string;
  complete: boolean;
  assignee_id: StaffUser["id"] | null;
  order_id: Order["id"] | null;
  order?: Pick<Order, "id" | "number"> | null;
}

/** A page of tasks, found by a text `q` or chosen by the tasks filter; or, without a page, all tasks of one order. */
export const [getTasks, getTasksThunk] = createThunk<
  Query & { page?: number; q?: string | null; order_id?: Order["id"] },
  Task[]
>("index/tasks", (query) => ({ url: "~user_tasks.json", params: query }));

export const [createTask, createTasksThunk] = createThunk<Omit<Task, "id">, Task>("create/tasks", (data) => ({
  url: "~user_tasks.json",
  method: "POST",
  data,
}));

export const [updateTask, updateTaskThunk] = createThunk<{ id: Task["id"]; data: Partial<Task> }, Task>(
  "update/tasks",
  ({ id, data }) => ({ url: `~user_tasks/${id}.json`, method: "PUT", data }),
);

export const [deleteTask, deleteTaskThunk] = createThunk<Task["id"]>("delete/tasks", (id) => ({
  url: `~user_tasks/${id}.json`,
  method: "DELETE",
}));

const side = createSide<Task>();
const browsed = side({ records: "tasks", nextPage: "nextPage" });
const found = side({ records: "searchTasks", nextPage: "nextSearchPage", query: "query" });

type TasksState = typeof browsed.state & typeof found.state;

declare module "@/core/state" {
  interface RootState {
    tasks: TasksState;
  }
}

const initialState = (): TasksState => ({ ...browsed.initialState(), ...found.initialState() });

const slice = createSlice({
  name: "tasks",
  initialState,
  reducers: {
    resetTasks: (state) => browsed.reset(state),
    resetSearchTasks: (state) => found.reset(state),
  },
  extraReducers: (builder) => {
    builder
      .addCase(getTasksThunk.pending, (state, { meta: { arg } }) => (arg.q ? found : browsed).ask(state, arg))
      .addCase(getTasksThunk.fulfilled, (state, { payload, meta: { arg } }) => {
        if (arg.q) found.take(state, arg, payload, arg.q);
        else browsed.take(state, arg, payload);
      })
      .addCase(createTasksThunk.fulfilled, (state, { payload }) => browsed.addFirst(state, payload))
      .addCase(updateTaskThunk.fulfilled, (state, { meta: { arg } }) => {
        browsed.patch(state, arg.id, arg.data);
        found.patch(state, arg.id, arg.data);
      })
      .addCase(deleteTaskThunk.fulfilled, (state, { meta: { arg } }) => {
        browsed.remove(state, arg);
        found.remove(state, arg);
      })
      .addCase(logout, initialState)
      .addCase(checkAuthorizationFailure, initialState);
  },
});

export const { reducer: tasks } = slice;
export const { resetTasks, resetSearchTasks } = slice.actions;

export const tasksSelectors = browsed.adapter.getSelectors((state: RootState) => state.tasks.tasks);
export const searchTasksSelectors = found.adapter.getSelectors((state: RootState) => state.tasks.searchTasks);

/** The tasks of one order. Each order card makes a selector of its own, so that they don't push out each other's result. */
export const createSelectorByOrderId = () =>
  createSteadySelector([tasksSelectors.selectAll, (_: RootState, orderId: Order["id"]) => orderId], (tasks, orderId) =>
    tasks.filter((task) => task.order_id === orderId),
  );
