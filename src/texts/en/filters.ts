/**
 * Names for the ways to sort or narrow down products, dialogs and tasks, looked up by key.
 */
export const productFilters = {
  title: "Alphabetically",
  price: "By price",
  age: "By date",
  discount: "At a discount",
  sort_weight: "By weight factor",
  popularity: "Popularity",
  manual: "Manual",
  default: "By category settings",
};

export const dialogFilters = {
  onlineChat: "Online Chat",
  unread: "Unread",
  unanswered: "Unanswered",
  allDialogs: "All dialogs",
  vk: "VK",
};

/**
 * Mixes two kinds of entries: which tasks to show, such as unfinished ones, and what to order them
 * by, such as the deadline.
 */
export const tasksFilters = {
  allTasks: "All tasks",
  completed: "Completed",
  unfinished: "Unfinished",
  assigned: "Assigned to me",
  default: "Default",
  deadline: "Period of execution",
  created: "Date of creation",
  status: "Status",
};
