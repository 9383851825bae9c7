/*
 * Describes the filter and sorting of tasks. Choosing a type sets two fields that belong together:
 * its label and the query parameters behind it. The defaults correspond to the first row of
 * tasksTypes, with no parameters and sorting by status.
 */
import { strings } from "@/texts/strings";
import { SortTypes } from "../lists/sortTypes";

export const TasksSorts = { DEADLINE_AT: "deadline_at", CREATED_AT: "created_at", STATUS: "status" } as const;
export type TasksSorts = (typeof TasksSorts)[keyof typeof TasksSorts];

export type TasksFilter = {
  sort: TasksSorts;
  sort_order: SortTypes;
  /** The query parameters of the chosen type. */
  params: { completed?: boolean; assignee?: "me" };
  /** The label of the chosen type, which isn't sent. */
  type: string;
};

export const tasksDefaults: TasksFilter = {
  sort: TasksSorts.STATUS,
  sort_order: SortTypes.ASC,
  params: {},
  type: strings.tasksFilters.allTasks,
};

/**
 * The first row has no filterObject, which matches the empty `params` of the defaults. `completed:
 * false` is a condition of its own and differs from leaving the key out, so test for the key and
 * not for a truthy value.
 */
export const tasksTypes: { label: string; filterObject?: TasksFilter["params"] }[] = [
  { label: strings.tasksFilters.allTasks },
  { label: strings.tasksFilters.completed, filterObject: { completed: true } },
  { label: strings.tasksFilters.unfinished, filterObject: { completed: false } },
  { label: strings.tasksFilters.assigned, filterObject: { assignee: "me" } },
];

export const tasksSorts = [
  { id: TasksSorts.DEADLINE_AT, title: strings.tasksFilters.deadline },
  { id: TasksSorts.CREATED_AT, title: strings.tasksFilters.created },
  { id: TasksSorts.STATUS, title: strings.tasksFilters.status },
];
