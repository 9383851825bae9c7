import { state as services } from "../../../demo/base/state";
import { prepareAnswer } from "../../../demo/steering/preparedAnswers";
import { openDemoStore } from "../../../scripts/demoStore";
import {
  collectionRecord,
  collections,
  collectionsBelow,
  createCollection,
  deleteCollection,
  getCollection,
  getCollections,
  rootCollectionSelector,
  updateCollection,
} from "./collections";

const open = () => {
  const store = openDemoStore({ collections });
  return { ...store, children: (id: number) => collectionsBelow(id).browsed.rows(store.getState()) };
};

test("the tree is loaded level by level and page by page", async () => {
  const { dispatch, getState, children } = open();
  await dispatch(getCollections({ parent_id: null }));
  expect(rootCollectionSelector(getState())?.id).toBe(1);

  await dispatch(getCollections({ parent_id: 1, page: 1 }));
  const series = children(1).find(({ title }) => title === "Series")?.id ?? 0;
  const { nextPage, load } = collectionsBelow(series).browsed;
  for (let page = nextPage(getState()); page; page = nextPage(getState())) await dispatch(load(page, undefined));
  expect(children(series)).toHaveLength(60);

  // The root is loaded again whenever the app comes back. This must not remove the loaded collections below it.
  await dispatch(getCollections({ parent_id: null }));
  expect(children(series)).toHaveLength(60);
});

test("an empty answer gives no root", async () => {
  const { dispatch, getState } = open();
  prepareAnswer({ path: "*/collections.json", body: [] });
  await dispatch(getCollections({ parent_id: null }));
  expect(rootCollectionSelector(getState())).toBeUndefined();
});

test("a new collection appears below its parent, a changed one is updated everywhere, a deleted one is removed", async () => {
  const { dispatch, getState, children } = open();
  await dispatch(getCollections({ parent_id: 1, page: 1 }));
  const { id } = await dispatch(createCollection({ title: "Bowls", parent_id: 1 }));
  const child = await dispatch(createCollection({ title: "Soup", parent_id: id }));
  await dispatch(updateCollection({ id, data: { title: "Deep bowls" } }));
  expect(children(1)[0]).toMatchObject({ id, title: "Deep bowls" });
  expect(collectionRecord.select(getState(), id)).toBe(children(1)[0]);
  await dispatch(deleteCollection(id));
  expect(children(1).map((collection) => collection.id)).not.toContain(id);
  await expect(dispatch(getCollection(child.id))).rejects.toMatchObject({ response: { status: 404 } });
});

test("a refused list sets `noAccess`, until it loads again", async () => {
  const { dispatch, getState } = open();
  const held = services.stores.mugs?.permissions ?? {};
  const rights = { ...held };
  for (const right of Object.keys(held)) held[right] = false;
  await expect(dispatch(getCollections({ parent_id: null }))).rejects.toMatchObject({ response: { status: 403 } });
  expect(getState().collections.noAccess).toBe(true);
  Object.assign(held, rights);
  await dispatch(getCollections({ parent_id: null }));
  expect(getState().collections.noAccess).toBe(false);
});
