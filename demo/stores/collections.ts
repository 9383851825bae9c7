/*
 * Builds a store's category tree as a flat list of records linked by `parent_id`, and answers the
 * admin requests that read, add, change and delete its nodes and their pictures. Writing goes
 * through `mayEdit`, and the bodies for adding and changing pass `fieldsIn`, which checks the
 * title before the record is touched. The same walk down the tree, `withAllBelow`, finds the
 * collections whose products are shown and those that go when a branch is deleted.
 */
import { dictionary, records } from "../base/collection";
import { fieldErrors, noRights } from "../base/failures";
import { pageOf } from "../base/paging";
import { refusals } from "../base/refusals";
import type { Store } from "../base/store";
import { pictureUrl } from "../site/pictures";
import { assortmentOf, seriesOf, shelvesOf } from "./assortment";
import { adminRoutes, needs } from "./session";
import { uploadedPicture } from "./uploadedPicture";

export interface Collection {
  id: number;
  /**
   * Null at the top of the tree; the delete route refuses such a collection.
   */
  parent_id: number | null;
  title: string;
  description: string | null;
  is_hidden: boolean;
  /** Whether it also shows the products of its subcategories. */
  recursive: boolean;
  /** How its products are sorted; 7 is by hand. */
  sort_type: number;
  /** The products that were moved to the top by hand. */
  product_ids: number[];
}

/** The catalogue's tree. The first record is its root. */
export const collections = dictionary<Collection>("collections", ({ store, text }) => {
  const made: Collection[] = [];
  // Ids count up from 1, so the root has to be added first: new collections get parent 1 by
  // default. `fields` is spread last and wins over the usual values.
  function add(title: string, parent?: Collection, fields: Partial<Collection> = {}) {
    const collection = { ...usual, id: made.length + 1, parent_id: parent?.id ?? null, title, ...fields };
    made.push(collection);
    return collection;
  }

  const root = add(text("Catalogue", "Каталог"), undefined, { recursive: true });
  if (store.isNew) return made;
  const { latest, series, sale, special, planned } = shelvesOf(store);
  add(latest, root, { sort_type: 3 });
  // The assortment has two levels: its outer keys become recursive branches, the inner ones their
  // children.
  for (const [title, children] of Object.entries(assortmentOf(store))) {
    const branch = add(title, root, { recursive: true });
    for (const child of Object.keys(children)) add(child, branch);
  }
  const allSeries = add(series, root);
  for (const title of seriesOf(store)) add(title, allSeries, { sort_type: 1 });
  add(sale, root, { sort_type: 8 });
  add(special, root, { description: text("<p>Allow <b>three weeks</b>.</p>", "<p>Готовим <b>три недели</b>.</p>") });
  add(planned, root, { is_hidden: true });
  return made;
});

/**
 * Spreading copies this shallowly, so the initial collections share the one `product_ids` array.
 * Give a collection a new array instead of pushing into it.
 */
const usual = { description: null, is_hidden: false, recursive: false, sort_type: 7, product_ids: [] };

/** The ids of the collections whose products are shown: its own and, if it is recursive, all below it. */
export function shownIn(store: Store, collection: Collection): Set<number> {
  return collection.recursive ? withAllBelow(store, collection.id) : new Set([collection.id]);
}

/**
 * Walks down level by level and puts the given id first. The set ignores ids it already holds, so
 * the walk would end even if parents formed a circle.
 */
function withAllBelow(store: Store, id: number): Set<number> {
  const ids = new Set([id]);
  // The loop also visits the ids that are added during it.
  for (const parentId of ids) {
    for (const one of collections.all(store)) if (one.parent_id === parentId) ids.add(one.id);
  }
  return ids;
}

/** The pictures of collections, at most one each. */
const collectionImages = records("collectionImages", ({ store }) =>
  collections
    .all(store)
    .filter(({ id }) => id % 3 === 0)
    .map(({ id }) => {
      const url = pictureUrl(store, "box", `collection-${id}`);
      return { id, collection_id: id, filename: `${id}.svg`, medium_url: url, original_url: url };
    }),
);

/** Any right to edit the catalogue includes reading it. */
export const readsCatalogue = needs(
  "products_info_editing",
  "products_prices_and_variants_editing",
  "products_collections_editing",
  "products_other",
);
const mayEdit = needs("products_collections_editing");

export const collectionRoutes = adminRoutes();

collectionRoutes.get("/collections.json", readsCatalogue, (context) => {
  // A missing, zero or non-numeric parent becomes null, which selects the top of the tree: the
  // root itself, not its children.
  const parentId = Number(context.req.query("parent_id")) || null;
  const children = collections.all(context.var.store).filter((one) => one.parent_id === parentId);
  return context.json(pageOf(context, children));
});

collectionRoutes.get("/collections/:id{\\d+}", readsCatalogue, ({ var: { store }, req, json }) =>
  json(collections.get(store, req.param("id"))),
);

// The body comes last, so it overrides the defaults and the root as parent. The empty title never
// gets through, because `fieldsIn` has no present title to fall back on here and refuses a body
// without one.
collectionRoutes.post("/collections.json", mayEdit, async ({ var: { store }, req, json }) =>
  json(collections.add(store, { ...usual, title: "", parent_id: 1, ...fieldsIn(await req.json(), store) })),
);

collectionRoutes.put("/collections/:id{\\d+}", mayEdit, async ({ var: { store }, req, json }) => {
  // The present title is handed on so that a body such as { is_hidden: true }, which has none,
  // passes the check.
  const { title } = collections.get(store, req.param("id"));
  return json(collections.update(store, req.param("id"), fieldsIn(await req.json(), store, title)));
});

collectionRoutes.delete("/collections/:id{\\d+}", mayEdit, ({ var: { store }, req, json }) => {
  const { id, parent_id } = collections.get(store, req.param("id"));
  if (parent_id === null) throw noRights();
  // The set is complete before the first removal. Removing during the walk would cut off the
  // children of a removed parent.
  for (const one of withAllBelow(store, id)) collections.remove(store, one);
  return json({});
});

/** The fields in the body, with a trimmed title. Refuses an empty one; `title` is the present one, if there is any. */
function fieldsIn({ collection }: { collection: Partial<Collection> }, store: Store, title = ""): Partial<Collection> {
  // The present title stands in only where the body has none; a title of spaces is refused even if
  // the collection has a good one.
  if (!(collection.title ?? title).trim()) throw fieldErrors({ title: [refusals[store.language].empty] });
  return collection.title === undefined ? collection : { ...collection, title: collection.title.trim() };
}

/**
 * A missing id becomes NaN, which equals nothing, so no picture is found.
 */
const imageOf = (store: Store, collectionId: string | undefined) =>
  collectionImages.all(store).find((image) => image.collection_id === Number(collectionId));

collectionRoutes.get("/mobile/collection_image.json", readsCatalogue, ({ var: { store }, req, json }) =>
  json(imageOf(store, req.query("collection_id")) ?? null),
);

collectionRoutes.post("/mobile/collection_image.json", mayEdit, async (context) => {
  const { store } = context.var;
  const { id } = collections.get(store, context.req.query("collection_id") ?? "");
  // Received before the former picture is removed: if this throws, the collection keeps the one it
  // has.
  const picture = await uploadedPicture(context);
  // Looked up after the upload, with no waiting between here and the adding, so a picture that
  // came in meanwhile is replaced too and there is still one at most.
  const former = imageOf(store, String(id));
  if (former) collectionImages.remove(store, former.id);
  return context.json(collectionImages.add(store, { collection_id: id, ...picture }));
});

collectionRoutes.delete("/mobile/collection_image.json", mayEdit, ({ var: { store }, req, json }) => {
  const image = imageOf(store, req.query("collection_id"));
  if (image) collectionImages.remove(store, image.id);
  return json({});
});
