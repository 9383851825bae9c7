/*
 * Russian texts for a list of tasks: adding, doing and deleting them, and what to show while there
 * are none.
 */
import type { tasks as en } from "../en/tasks";
import type { Texts } from "../texts";

export const tasks: Texts<typeof en> = {
  tasks: "Задачи",
  task: "Задача",
  newUserTask: "Новая задача",
  addTask: "Добавить задачу",
  deleteTask: "Удалить задачу?",
  emptyTasksListMain: "Планируйте работу",
  emptyTasksListDesc: "Добавьте задачи, чтобы ничего не забыть",

  doer: "Исполнитель",
  withoutDescription: "Нет описания",
  expired: "Просрочено",
  run: "Выполнить",
};
