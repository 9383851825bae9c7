import { createSelector, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { StaffUser } from "@/core/dictionaries";
import { Toast } from "@/core/notices/toast";
import { NOT_FOUND } from "@/core/requests/httpStatus";
import type { Query } from "@/core/requests/query";
import { asList, createThunk, type RequestFailure } from "@/core/requests/requests";
import type { CompoundAction, RootState } from "@/core/state";
import { createNewest } from "../lists/createNewest";
import { createRecords, type RecordsState } from "../lists/records";
import type { Order } from "./order";

/** A to-do for the store's staff. */
export interface Task {
  id: number;
  title: string;
  description: string | null;
  /** ISO 8601. */
  deadline_at: string;
  complete: boolean;
  assignee_id: StaffUser["id"] | null;
  order_id: Order["id"] | null;
  order?: Pick<Order, "id" | "number"> | null;
}

/** A page of the filtered list or of the search for `q`. With `order_id` and without a page, all tasks of that order. */
export const [getTasks, getTasksThunk] = createThunk<
  Query & { page?: number; q?: string | null; order_id?: Order["id"] },
  Task[]
>("index/tasks", (query) => ({ url: "~user_tasks.json", about: "tasks", params: query }), asList);

export const [createTask, createTasksThunk] = createThunk<Omit<Task, "id">, Task>("create/tasks", (data) => ({
  url: "~user_tasks.json",
  about: "tasks",
  method: "POST",
  data,
}));

export const getNewestTasks = createNewest<Task>("tasks", "~user_tasks.json", {
  sort: "created_at",
  sort_order: "desc",
});

/** Finds a task by its id, first among those with the title that is known. The server has no request for a single one. */
export const findTask =
  (id: Task["id"]): CompoundAction<Promise<Task | null>> =>
  async (dispatch, getState) => {
    const title = records.selectRecord(getState(), id)?.title;
    return (title && (await dispatch(findAmong(id, title)))) || (await dispatch(findAmong(id)));
  };

/** Loads tasks, newest first, until there can only be older ones than the given one. */
const findAmong =
  (id: Task["id"], q?: string): CompoundAction<Promise<Task | null>> =>
  async (dispatch) => {
    for (let page = 1; ; page++) {
      const rows = await dispatch(getNewestTasks({ q, page }));
      const task = rows.find((one) => one.id === id);
      if (task || !rows.some((one) => one.id > id)) return task ?? null;
    }
  };

export const [updateTask, updateTaskThunk] = createThunk<{ id: Task["id"]; data: Partial<Task> }>(
  "update/tasks",
  ({ id, data }) => ({ url: `~user_tasks/${id}.json`, about: `tasks/${id}`, method: "PUT", data }),
);

export const [deleteTask, deleteTaskThunk] = createThunk<Task["id"]>("delete/tasks", (id) => ({
  url: `~user_tasks/${id}.json`,
  about: `tasks/${id}`,
  method: "DELETE",
}));

/** Deletes a task. It counts as deleted if the server doesn't know it; after a lost answer `findTask` decides. */
export const removeTask =
  (id: Task["id"]): CompoundAction<Promise<void>> =>
  async (dispatch) => {
    try {
      await dispatch(deleteTask(id));
    } catch (error) {
      const { response, isInDoubt } = error as RequestFailure;
      const isGone = response?.status === NOT_FOUND || (isInDoubt && !(await dispatch(findTask(id))));
      if (!isGone) throw error;
      // The failed request has shown an error.
      Toast.clear();
      dispatch(deleteTaskThunk.fulfilled(undefined, id));
    }
  };

declare module "@/core/state" {
  interface RootState {
    tasks: RecordsState<Task>;
  }
}

const records = createRecords<Task>("tasks", (state) => state.tasks);
const ofOrder = (orderId: Order["id"]) => `order ${orderId}`;

const slice = createSlice({
  name: "tasks",
  initialState: records.initialState,
  reducers: {
    taskLookedUp(state, { payload: { id, task } }: PayloadAction<{ id: Task["id"]; task: Task | null }>) {
      if (task) return records.receive(state, task);
      records.remove(state, id);
      delete state.records[id];
    },
  },
  extraReducers: (builder) => {
    records.follow(builder, {
      pages: getTasksThunk,
      listOf: ({ order_id }) => (order_id ? ofOrder(order_id) : undefined),
      removed: deleteTaskThunk,
    });
    builder
      .addCase(createTasksThunk.fulfilled, (state, { payload }) => {
        records.addFirst(state, payload);
        if (payload.order_id) records.addFirst(state, payload, ofOrder(payload.order_id));
      })
      // The answer need not contain the task.
      .addCase(updateTaskThunk.fulfilled, (state, { meta: { arg } }) => records.change(state, arg.id, arg.data));
  },
});
export const { reducer: tasks } = slice;

const source = records.searchable({
  filter: ({ filters }) => filters.tasks,
  load: (page, { sort, sort_order, params }) => getTasks({ page, sort, sort_order, ...params }),
  find: (page, q) => getTasks({ page, q }),
});

/** Leaves out tasks that were completed or reassigned since they were loaded and no longer fit the filter. */
const selectFitting = createSelector(
  [source.browsed.rows, ({ filters }) => filters.tasks.params, ({ loginData }) => loginData.currentUserId],
  (tasks, { completed, assignee }, userId) =>
    completed === undefined && !assignee
      ? tasks
      : tasks.filter(
          (task) =>
            (completed === undefined || task.complete === completed) && (!assignee || task.assignee_id === userId),
        ),
);

export const tasksList = { ...source, browsed: { ...source.browsed, rows: selectFitting } };

/** A task for its card. Its lists have all of it, so it can be changed before it is loaded. */
export const taskRecord = records.single((id) => async (dispatch) => {
  const task = await dispatch(findTask(id));
  dispatch(slice.actions.taskLookedUp({ id, task }));
  return task;
});

/** The tasks of one order, which `getTasks` loads with its `order_id`. */
export const orderTasksSelector = (state: RootState, orderId: Order["id"]) =>
  records.selectRows(state, ofOrder(orderId));
