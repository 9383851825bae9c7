/** Orders by their status and by view. */
export const statuses = {
  new: "New",
  accepted: "Accepted",
  approved: "Approved",
  dispatched: "Dispatched",
  delivered: "Delivered",
  declined: "Declined",
  returned: "Returned",
  returning: "Returning",
  allOrders: "All orders",
  myOrders: "My orders",
  opened: "Opened",
  closed: "Closed",
  deleted: "Deleted",
  notDeleted: "Not deleted",
  paid: "Paid",
  pendingPay: "Not paid",
  complited: "Completed",
};

/**
 * Tasks and orders share no status key. Both tables contain the text "Completed", but under
 * different keys, so a task status has to be looked up here and not in `statuses`.
 */
export const tasksStatuses = {
  completed: "Completed",
  expired: "Expired",
  unexpired: "Non-urgent",
  todo: "Time to do",
};
