/*
 * Merges the settings a device sends into those stored for it, and answers with the whole client.
 */
import { notFound } from "../base/failures";
import { state } from "../base/state";
import { adminRoutes } from "./session";

/** Which push messages the device gets about this store. */
export const pushSettings = adminRoutes();

pushSettings.put("/mobile/mobile_clients/:id{\\d+}", async ({ var: { user }, req, json }) => {
  const client = state.mobileClients[req.param("id")];
  // An unknown client and another user's client give the same answer.
  if (client?.user_id !== user.id) throw notFound();
  Object.assign(client.notification_settings, await req.json());
  client.updated_at = new Date().toISOString();
  return json(client);
});
