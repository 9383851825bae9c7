import { createSlice } from "@reduxjs/toolkit";
import { createImageBlob } from "@/core/requests/fileTransfer";
import { asList, createThunk } from "@/core/requests/requests";
import type { CompoundAction, RootState } from "@/core/state";
import { createRecords, type RecordsState } from "../lists/records";
import type { Collection } from "./collection";
import type { ProductImage } from "./product";

/** A page of the collections directly below `parent_id`. With null it is the root. */
export const [getCollections, getCollectionsThunk] = createThunk<
  { parent_id: Collection["id"] | null; page?: number },
  Collection[]
>(
  "index/collections",
  ({ parent_id, ...query }) => ({
    // The server expects the word "null" for the root, but `params` leaves null out.
    url: `~collections.json?parent_id=${parent_id}`,
    about: "collections",
    params: { per_page: 20, ...query },
    // Each start loads the root, also for staff who may not read the catalogue. Its screens show the failure themselves.
    meta: { skipToast: parent_id === null },
  }),
  asList,
);

export const [getCollection, getCollectionThunk] = createThunk<Collection["id"], Collection>(
  "show/collections",
  (id) => ({ url: `~collections/${id}.json`, about: `collections/${id}` }),
);

export const [createCollection, createCollectionThunk] = createThunk<Partial<Collection>, Collection>(
  "create/collections",
  (collection) => ({ url: "~collections.json", about: "collections", method: "POST", data: { collection } }),
);

/**
 * All collections directly below one. After a lost answer a form looks there for its new collection. No list shows them.
 */
export const [getAllCollectionsBelow] = createThunk<Collection["parent_id"], Collection[]>(
  "newest/collections",
  (parentId) => ({
    url: `~collections.json?parent_id=${parentId}`,
    about: "collections",
    params: { per_page: 1000 },
    meta: { skipToast: true },
  }),
  asList,
);

export const [updateCollection, updateCollectionThunk] = createThunk<
  { id: Collection["id"]; data: Partial<Collection> },
  Collection
>("update/collections", ({ id, data }) => ({
  url: `~collections/${id}.json`,
  about: `collections/${id}`,
  method: "PUT",
  data: { collection: data },
}));

export const [deleteCollection, deleteCollectionThunk] = createThunk<Collection["id"]>("delete/collections", (id) => ({
  url: `~collections/${id}.json`,
  about: `collections/${id}`,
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

/** A collection has at most one image. */
export const [getCollectionImage, getCollectionImageThunk] = createThunk<Collection["id"], ProductImage | null>(
  "show/collectionImage",
  (collection_id) => ({ url: "~mobile/collection_image.json", params: { collection_id }, mayBeNull: true }),
);

export const [deleteCollectionImage, deleteCollectionImageThunk] = createThunk<Collection["id"]>(
  "delete/collectionImage",
  (collection_id) => ({ url: "~mobile/collection_image.json", method: "DELETE", params: { collection_id } }),
);

declare module "@/core/state" {
  interface RootState {
    collections: RecordsState<Collection>;
  }
}

const records = createRecords<Collection>("collections", (state) => state.collections);
const below = (parentId: Collection["id"] | null) => `below ${parentId}`;

export const { reducer: collections } = createSlice({
  name: "collections",
  initialState: records.initialState,
  reducers: {},
  extraReducers: (builder) => {
    records.follow(builder, {
      pages: getCollectionsThunk,
      listOf: ({ parent_id }) => below(parent_id),
      opened: getCollectionThunk,
      changed: [updateCollectionThunk],
      removed: deleteCollectionThunk,
    });
    builder.addCase(createCollectionThunk.fulfilled, (state, { payload }) =>
      records.addFirst(state, payload, below(payload.parent_id)),
    );
  },
});

/** The collections directly below one, for `usePagedList`. */
export const collectionsBelow = (parentId: Collection["parent_id"]) =>
  records.paged({ list: below(parentId), load: (page) => getCollections({ parent_id: parentId, page }) });

export const collectionRecord = records.single(getCollection);

export interface TreeRow {
  collection: Collection;
  /** The depth in the tree; the root has 1. */
  level: number;
  /** Whether some collections directly below it aren't loaded yet. */
  hasMore: boolean;
}

/** The loaded part of the tree, from the root down. */
export function collectionTree(state: Pick<RootState, "collections">): TreeRow[] {
  const rowsBelow = (parentId: Collection["parent_id"], level: number): TreeRow[] =>
    records.selectRows(state as RootState, below(parentId)).flatMap((collection) => {
      const { nextPage } = state.collections.lists[below(collection.id)] ?? { nextPage: 1 };
      return [{ collection, level, hasMore: nextPage !== null }, ...rowsBelow(collection.id, level + 1)];
    });
  return rowsBelow(null, 1);
}

/** Loads the missing pages of the collections directly below one. */
export const loadAllBelow =
  (parentId: Collection["id"]): CompoundAction<Promise<void>> =>
  async (dispatch, getState) => {
    const { nextPage, load } = collectionsBelow(parentId).browsed;
    let last: number | null = null;
    for (let page = nextPage(getState()); page && page !== last; page = nextPage(getState())) {
      await dispatch(load(page, undefined));
      last = page;
    }
  };

/** The root of the tree. */
export const rootCollectionSelector = (state: RootState): Collection | undefined =>
  records.selectRows(state, below(null))[0];
