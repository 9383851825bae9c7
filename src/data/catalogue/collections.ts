import { createSlice } from "@reduxjs/toolkit";
import { createImageBlob } from "@/core/fileTransfer";
import { createThunk } from "@/core/requests";
import type { RootState } from "@/core/state";
import { createRecords, type RecordsState } from "../lists/records";
import type { Collection } from "./collection";
import type { ProductImage } from "./product";

/** A page of what lies right below a collection; of `parent_id` null that is the root. */
export const [getCollections, getCollectionsThunk] = createThunk<
  { parent_id: Collection["id"] | null; page?: number },
  Collection[]
>("index/collections", ({ parent_id, ...query }) => ({
  // The store wants the word "null" for the root, which a query leaves out.
  url: `~collections.json?parent_id=${parent_id}`,
  about: "collections",
  params: { per_page: 20, ...query },
}));

export const [getCollection, getCollectionThunk] = createThunk<Collection["id"], Collection>(
  "show/collections",
  (id) => ({ url: `~collections/${id}.json`, about: `collections/${id}` }),
);

export const [createCollection, createCollectionThunk] = createThunk<Partial<Collection>, Collection>(
  "create/collections",
  (collection) => ({ url: "~collections.json", about: "collections", method: "POST", data: { collection } }),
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

/** A collection has one image or none. */
export const [getCollectionImage, getCollectionImageThunk] = createThunk<Collection["id"], ProductImage | null>(
  "show/collectionImage",
  (collection_id) => ({ url: "~mobile/collection_image.json", params: { collection_id } }),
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

/** What lies right below a collection, see `usePagedList`. */
export const collectionsBelow = (parentId: Collection["id"]) =>
  records.paged({ list: below(parentId), load: (page) => getCollections({ parent_id: parentId, page }) });

export const collectionRecord = records.single(getCollection);

/** All others lie below it. */
export const rootCollectionSelector = (state: RootState): Collection | undefined =>
  records.selectRows(state, below(null))[0];
