import { state as services } from "../../../demo/base/state";
import { prepareAnswer } from "../../../demo/steering/preparedAnswers";
import { openDemoStore } from "../../../scripts/demoStore";
import {
  collections,
  createCollection,
  createSelectorByParentId,
  deleteCollection,
  getCollection,
  getCollections,
  resetCollectionChildren,
} from "./collections";

const open = () => {
  const store = openDemoStore({ collections });
  const collection = (id: number) => store.getState().collections.entities[id];
  return { ...store, collection, children: (id: number) => createSelectorByParentId()(store.getState(), id) };
};

test("the tree is loaded page by page, forgotten from any place down, and loaded again", async () => {
  const { dispatch, getState, collection, children } = open();
  await dispatch(getCollections({ parent_id: null }));
  expect(getState().collections).toMatchObject({ rootId: 1, fetchingRoot: false });

  await dispatch(getCollections({ parent_id: 1, page: 1 }));
  const series = children(1).find(({ data }) => data.title === "Series")?.data.id ?? 0;
  for (let page: number | null = 1; page; page = collection(series)?.nextPage ?? null) {
    await dispatch(getCollections({ parent_id: series, page }));
  }
  expect(children(series)).toHaveLength(60);

  dispatch(resetCollectionChildren(1));
  expect(getState().collections.ids).toEqual([1]);
  expect(collection(1)?.nextPage).toBe(1);
});

test("a later page that was asked for before a reset leaves no gap", async () => {
  const { dispatch, collection, children } = open();
  await dispatch(getCollections({ parent_id: null }));
  await dispatch(getCollections({ parent_id: 1, page: 1 }));
  const series = children(1).find(({ data }) => data.title === "Series")?.data.id ?? 0;
  for (const page of [1, 2]) await dispatch(getCollections({ parent_id: series, page }));
  const late = dispatch(getCollections({ parent_id: series, page: 3 }));
  dispatch(resetCollectionChildren(series));
  await late;
  expect(children(series)).toEqual([]);
  expect(collection(series)).toMatchObject({ nextPage: 1, fetching: false });
});

test("the root that is asked for again when the app comes back goes on from where it was", async () => {
  const { dispatch, collection } = open();
  await dispatch(getCollections({ parent_id: null }));
  await dispatch(getCollections({ parent_id: 1, page: 1 }));
  await dispatch(getCollections({ parent_id: null }));
  expect(collection(1)?.nextPage).toBe(2);
});

test("a store without a root leaves nothing behind but an ended request", async () => {
  const { dispatch, getState } = open();
  prepareAnswer({ path: "*/collections.json", body: [] });
  await dispatch(getCollections({ parent_id: null }));
  expect(getState().collections).toMatchObject({ ids: [], rootId: null, fetchingRoot: false });
});

test("a deleted collection takes along all below it, here and in the store", async () => {
  const { dispatch, getState } = open();
  const { id } = await dispatch(createCollection({ title: "Bowls", parent_id: 1 }));
  const child = await dispatch(createCollection({ title: "Soup", parent_id: id }));
  const grandchild = await dispatch(createCollection({ title: "Cold soup", parent_id: child.id }));
  await dispatch(deleteCollection(id));
  expect(getState().collections.ids).toEqual([]);
  await expect(dispatch(getCollection(grandchild.id))).rejects.toMatchObject({ response: { status: 404 } });
});

test("who has no right to the catalogue is told so, until the right comes back", async () => {
  const { dispatch, getState } = open();
  const held = services.stores.mugs?.permissions ?? {};
  const rights = { ...held };
  for (const right of Object.keys(held)) held[right] = false;
  await expect(dispatch(getCollections({ parent_id: null }))).rejects.toMatchObject({ response: { status: 403 } });
  expect(getState().collections).toMatchObject({ noAccess: true, fetchingRoot: false });
  Object.assign(held, rights);
  await dispatch(getCollections({ parent_id: null }));
  expect(getState().collections.noAccess).toBe(false);
});
