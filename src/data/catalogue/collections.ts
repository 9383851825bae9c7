import { createEntityAdapter, createSlice, type EntityState, original, type PayloadAction } from "@reduxjs/toolkit";
import { createImageBlob } from "@/core/fileTransfer";
import { createThunk } from "@/core/requests";
import { checkAuthorizationFailure, logout } from "@/core/session";
import type { RootState } from "@/core/state";
import { createSteadySelector } from "../lists/createSteadySelector";
import { noteNoAccess } from "../lists/noteNoAccess";
import { questionOf } from "../lists/pagedList";
import type { Collection } from "./collection";
import type { ProductImage } from "./product";
import { getProductsByCollectionThunk, resetProducts } from "./productPages";

/** A page of what lies right below a collection; of `parent_id` null that is the root. */
export const [getCollections, getCollectionsThunk] = createThunk<
  { parent_id: Collection["id"] | null; page?: number },
  Collection[]
>("index/collections", ({ parent_id, ...query }) => ({
  // The store wants the word "null" for the root, which a query leaves out.
  url: `~collections.json?parent_id=${parent_id}`,
  params: { per_page: 20, ...query },
}));

export const [getCollection, getCollectionThunk] = createThunk<Collection["id"], Collection>(
  "show/collections",
  (id) => ({ url: `~collections/${id}.json` }),
);

export const [createCollection, createCollectionThunk] = createThunk<Partial<Collection>, Collection>(
  "create/collections",
  (collection) => ({ url: "~collections.json", method: "POST", data: { collection } }),
);

export const [updateCollection, updateCollectionThunk] = createThunk<
  { id: Collection["id"]; data: Partial<Collection> },
  Collection
>("update/collections", ({ id, data }) => ({
  url: `~collections/${id}.json`,
  method: "PUT",
  data: { collection: data },
}));

export const [deleteCollection, deleteCollectionThunk] = createThunk<Collection["id"]>("delete/collections", (id) => ({
  url: `~collections/${id}.json`,
  method: "DELETE",
}));

export const [createCollectionImage, createCollectionImageThunk] = createThunk<{
  collection_id: Collection["id"];
  path: string;
  fileName?: string;
  type: string;
}>("create/collectionImage", ({ collection_id, path, fileName, type }) => ({
  url: "~mobile/collection_image.json",
  method: "POST",
  params: { collection_id },
  data: createImageBlob(path, fileName, type),
  isFormData: true,
}));

/** A collection has one image or none. */
export const [getCollectionImage, getCollectionImageThunk] = createThunk<Collection["id"], ProductImage | null>(
  "show/collectionImage",
  (collection_id) => ({ url: "~mobile/collection_image.json", params: { collection_id } }),
);

export const [deleteCollectionImage, deleteCollectionImageThunk] = createThunk<Collection["id"]>(
  "delete/collectionImage",
  (collection_id) => ({ url: "~mobile/collection_image.json", method: "DELETE", params: { collection_id } }),
);

/** A collection with how far its children and its products are loaded. */
export interface LoadedCollection {
  data: Collection;
  /** A page of its children is on its way. */
  fetching: boolean;
  /** Null when all are there. */
  nextPage: number | null;
  fetchingProducts: boolean;
  productsNextPage: number | null;
  /** What was asked for last about its products: the answer to an older filter counts for nothing. */
  productsQuestion?: string;
}

interface CollectionsState extends EntityState<LoadedCollection, number> {
  /** The user may not see the store's collections. */
  noAccess: boolean;
  rootId: Collection["id"] | null;
  fetchingRoot: boolean;
}

declare module "@/core/state" {
  interface RootState {
    collections: CollectionsState;
  }
}

const adapter = createEntityAdapter<LoadedCollection, number>({ selectId: ({ data }) => data.id });

const initialState = (): CollectionsState =>
  adapter.getInitialState({ noAccess: false, rootId: null, fetchingRoot: false });

const slice = createSlice({
  name: "collections",
  initialState,
  reducers: {
    /** Forgets all below a collection, to be loaded anew from its first page. */
    resetCollectionChildren(state, { payload: id }: PayloadAction<Collection["id"]>) {
      adapter.removeMany(state, idsBelow(state, id));
      adapter.updateOne(state, { id, changes: { nextPage: 1, ...withoutProducts } });
      state.noAccess = false;
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(getCollectionsThunk.pending, (state, { meta: { arg } }) => setFetching(state, arg.parent_id, true))
      .addCase(getCollectionsThunk.fulfilled, (state, { payload, meta: { arg } }) => {
        const { parent_id, page = 1 } = arg;
        state.noAccess = false;
        setFetching(state, parent_id, false);
        if (parent_id === null) {
          const [root] = payload;
          if (!root) return;
          // Asked for whenever the app comes back: what is on the screen must go on from where it was.
          keep(state, root);
          state.rootId = root.id;
        } else if (page === 1 || page === state.entities[parent_id]?.nextPage) {
          // A later page from before a reset would leave a gap.
          adapter.setMany(state, payload.map(loaded));
          adapter.updateOne(state, { id: parent_id, changes: { nextPage: payload.length ? page + 1 : null } });
        }
      })
      .addCase(getCollectionsThunk.rejected, (state, action) => {
        setFetching(state, action.meta.arg.parent_id, false);
        noteNoAccess(state, action);
      })
      .addCase(getCollectionThunk.fulfilled, (state, { payload }) => keep(state, payload))
      .addCase(createCollectionThunk.fulfilled, (state, { payload }) => keep(state, payload))
      .addCase(updateCollectionThunk.fulfilled, (state, { payload }) => keep(state, payload))
      .addCase(deleteCollectionThunk.fulfilled, (state, { meta: { arg: id } }) => {
        adapter.removeMany(state, [...idsBelow(state, id), id]);
      })

      .addCase(getProductsByCollectionThunk.pending, (state, { meta: { arg } }) => {
        const collection = state.entities[arg.collection_id];
        if (arg.q || !collection) return;
        if (arg.page === 1) collection.productsQuestion = questionOf(arg);
        if (collection.productsQuestion === questionOf(arg)) collection.fetchingProducts = true;
      })
      .addCase(getProductsByCollectionThunk.fulfilled, (state, { payload, meta: { arg } }) => {
        const collection = state.entities[arg.collection_id];
        if (arg.q || collection?.productsQuestion !== questionOf(arg)) return;
        collection.fetchingProducts = false;
        collection.productsNextPage = payload.length ? arg.page + 1 : null;
      })
      .addCase(getProductsByCollectionThunk.rejected, (state, { meta: { arg } }) => {
        const collection = state.entities[arg.collection_id];
        if (!arg.q && collection?.productsQuestion === questionOf(arg)) collection.fetchingProducts = false;
      })
      .addCase(resetProducts, (state) => {
        for (const collection of Object.values(state.entities)) Object.assign(collection, withoutProducts);
      })
      .addCase(logout, initialState)
      .addCase(checkAuthorizationFailure, initialState);
  },
});

export const { reducer: collections } = slice;
export const { resetCollectionChildren } = slice.actions;

export const collectionsSelectors = adapter.getSelectors((state: RootState) => state.collections);

/** What lies right below a collection. Each screen of the catalogue makes a selector of its own. */
export const createSelectorByParentId = () =>
  createSteadySelector(
    [collectionsSelectors.selectAll, (_: RootState, parentId: Collection["id"] | null) => parentId],
    (all, parentId) => all.filter(({ data }) => data.parent_id === parentId),
  );

const withoutProducts = { fetchingProducts: false, productsNextPage: 1, productsQuestion: undefined };

const loaded = (data: Collection): LoadedCollection => ({ data, fetching: false, nextPage: 1, ...withoutProducts });

/** A known collection stays loaded as far as it was. */
function keep(state: CollectionsState, collection: Collection) {
  const held = state.entities[collection.id];
  if (held) held.data = collection;
  else adapter.addOne(state, loaded(collection));
}

function setFetching(state: CollectionsState, parentId: Collection["id"] | null, fetching: boolean) {
  if (parentId === null) state.fetchingRoot = fetching;
  else adapter.updateOne(state, { id: parentId, changes: { fetching } });
}

function idsBelow(state: CollectionsState, id: Collection["id"]): number[] {
  // The state as it was is looked through a hundred times faster than its draft.
  const all = Object.values(original(state)?.entities ?? {});
  const below = (parentId: Collection["id"]): number[] =>
    all.filter(({ data }) => data.parent_id === parentId).flatMap(({ data }) => [data.id, ...below(data.id)]);
  return below(id);
}
