/*
 * Plays the notification area in the browser: changes are recorded, then applied to the simulated
 * phone.
 */
import { noticePresses, record, shownNotices } from "./phone.web";

export const notices: typeof import("./notices").notices = {
  createChannel: async (id, name) => record("notices", "createChannel", id, name),
  show: async (notice) => {
    record("notices", "show", notice);
    shownNotices.add(notice);
  },
  keepPush: () => {},
  list: async () => shownNotices.list(),
  cancel: async (ids) => {
    record("notices", "cancel", ids);
    shownNotices.remove(ids);
  },
  onPress: (listener) => noticePresses.on(listener),
  takeInitial: () => noticePresses.takeWaiting(),
  setBadge: async (count) => {
    record("notices", "setBadge", count);
    shownNotices.badge = count;
  },
  // Needs no queue: the count is read and set without a wait in between, so quick calls add up.
  changeBadge: (by) => notices.setBadge(Math.max(0, shownNotices.badge + by)),
};
