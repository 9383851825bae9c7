/*
 * Keeps one registration for each combination of device, user and store, in `state.mobileClients`.
 * Stores that denied the user are passed over.
 */
import { nextId, state } from "../base/state";
import { membershipsOf, userRoutes } from "./users";

/** Registers a device for pushes, once for each of the user's stores. */
export const mobileClients = userRoutes();

mobileClients.post("/mobile_clients.json", async ({ var: { user }, req, json }) => {
  const sent = await req.json();
  const now = new Date().toISOString();
  const registrations = membershipsOf(user)
    .filter((membership) => !membership.denied)
    .map(({ account_id }) => {
      // All three ids must match, so a second user on the same phone gets registrations of their
      // own.
      const known = Object.values(state.mobileClients).find(
        (one) => one.device_id === sent.device_id && one.user_id === user.id && one.account_id === account_id,
      );
      const fresh = { id: nextId(state.mobileClients), created_at: now, notification_settings: { ...usualSettings } };
      // The order of the spreads matters: sent values replace the stored ones, and the store, user
      // and time come last so that the request body can't replace them.
      const registration = { ...(known ?? fresh), ...sent, account_id, user_id: user.id, updated_at: now };
      state.mobileClients[registration.id] = registration;
      return registration;
    });
  return json(registrations);
});

/**
 * Copied for each new registration, so that registrations don't share one settings object.
 */
const usualSettings = {
  notification_enabled: true,
  orders_create: true,
  orders_payment: true,
  orders_responsible_me: true,
  orders_only_my_statuses: false,
  orders_tasks: true,
  orders_active_statuses: ["new", "accepted"],
  messengers_messages: true,
  messengers_channels_errors: true,
  messengers_feedbacks: true,
  sales_channels_errors: true,
  sales_channels_supplies: true,
  sales_channels_analytics: false,
  system_news: false,
  system_tickets: true,
  system_invoices: true,
  system_notification: true,
};
