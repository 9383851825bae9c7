/*
 * Holds the message channels of each store and lists them for the app in two groups. Whether a
 * channel is activated depends on the store being new, and the route only splits the list by
 * handle.
 */
import { dictionary } from "../base/collection";
import { messageRoutes } from "./session";

/**
 * A new store has just "email" and "online" activated. "vk" and "viber" are off in every store,
 * yet seeded chats still use them.
 */
export const channels = dictionary(
  "channels",
  ({ store }) => [
    { handle: "telegram", activated: !store.isNew, activated_before: !store.isNew, archived: false },
    { handle: "whats_app", activated: !store.isNew, activated_before: !store.isNew, archived: false },
    { handle: "vk", activated: false, activated_before: !store.isNew, archived: false },
    { handle: "viber", activated: false, activated_before: !store.isNew, archived: !store.isNew },
    { handle: "instagram", activated: !store.isNew, activated_before: !store.isNew, archived: false },
    { handle: "avito", activated: !store.isNew, activated_before: !store.isNew, archived: false },
    { handle: "email", activated: true, activated_before: true, archived: false },
    { handle: "online", activated: true, activated_before: true, archived: false },
  ],
  "handle",
);

/**
 * The two filters below are opposites, so a channel lands in exactly one group.
 */
const priorityHandles = ["email", "online"];

export const channelRoutes = messageRoutes();

channelRoutes.get("/channels", ({ var: { store }, json }) => {
  const all = channels.all(store);
  return json({
    channels: all.filter(({ handle }) => !priorityHandles.includes(handle)),
    priority_channels: all.filter(({ handle }) => priorityHandles.includes(handle)),
  });
});
