/*
 * Lets the admin app manage a store's tags and put them on clients. A tag's text and colour belong
 * to the store, while a client holds just the ids of its tags and of the pinned one. Hence
 * changing a tag shows at once on all clients that have it.
 */
import { clients } from "./clients";
import { clientTags, tagFrom, tagsOf } from "./clientTags";
import { adminRoutes, needs } from "./session";

/** The app sends all values in the query, whatever the method. */
export const clientTagRoutes = adminRoutes();

const mayEdit = needs("clients_editing");

clientTagRoutes.get("/client_tags/search.json", ({ var: { store }, json }) =>
  json({ client_tags: clientTags.all(store) }),
);

clientTagRoutes.get("/client_tags.json", ({ var: { store }, req, json }) =>
  json({ client_tags: tagsOf(store, clients.get(store, req.query("client_id") ?? "")) }),
);

clientTagRoutes.post("/client_tags.json", mayEdit, ({ var: { store }, req, json }) =>
  json({ tag: clientTags.add(store, tagFrom(store, req.query())) }),
);

clientTagRoutes.put("/client_tags/:id{\\d+}", mayEdit, ({ var: { store }, req, json }) => {
  // The id goes to `tagFrom` as well, so a tag can be saved with its text unchanged.
  const { id } = clientTags.get(store, req.param("id"));
  return json({ tag: clientTags.update(store, id, tagFrom(store, req.query(), id)) });
});

clientTagRoutes.post("/client_tags/:id{\\d+}/add.json", mayEdit, ({ var: { store }, req, json }) => {
  const tag = clientTags.get(store, req.param("id"));
  const client = clients.get(store, req.query("client_id") ?? "");
  // Keeps ids unique when a tag is added twice.
  if (!client.tag_ids.includes(tag.id)) client.tag_ids.push(tag.id);
  return json({ tag });
});

clientTagRoutes.put("/client_tags/:id{\\d+}/attach.json", mayEdit, ({ var: { store }, req, json }) => {
  const { id } = clientTags.get(store, req.param("id"));
  const client = clients.get(store, req.query("client_id") ?? "");
  // Pinning replaces the earlier pin. Unpinning works only for the pinned tag: with 3 pinned, a
  // request to unpin 5 changes nothing.
  if (req.query("attached") === "true") client.attached_tag_id = id;
  else if (client.attached_tag_id === id) client.attached_tag_id = null;
  return json({});
});

clientTagRoutes.delete("/client_tags/:id{\\d+}/remove.json", mayEdit, ({ var: { store }, req, json }) => {
  const id = Number(req.param("id"));
  const client = clients.get(store, req.query("client_id") ?? "");
  client.tag_ids = client.tag_ids.filter((tagId) => tagId !== id);
  // Otherwise the tag would be pinned again as soon as it was added back.
  if (client.attached_tag_id === id) client.attached_tag_id = null;
  return json({});
});
