/**
 * Holds the texts for tasks, including the question before deletion and the hints for an empty
 * list.
 */
export const tasks = {
  tasks: "Tasks",
  task: "Task",
  newUserTask: "New order task",
  addTask: "Add task",
  deleteTask: "Delete task?",
  emptyTasksListMain: "Plan your work",
  emptyTasksListDesc: "Add tasks so nothing gets forgotten",

  doer: "Assignee",
  withoutDescription: "No description",
  expired: "Expired",
  run: "Complete",
};
