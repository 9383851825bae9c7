import { createSlice, isAnyOf } from "@reduxjs/toolkit";
import { addOnce, isSameText } from "@/core/requests/addOnce";
import type { Query } from "@/core/requests/query";
import { asList, createThunk } from "@/core/requests/requests";
import type { CompoundAction, RootState } from "@/core/state";
import { createSteadySelector } from "../lists/createSteadySelector";
import { asItWas } from "../lists/pages";
import { createRecords, type RecordsState } from "../lists/records";
import { addNamed } from "./addNamed";
import type { Collection } from "./collection";
import {
  linkProductToCollections,
  linkProductToCollectionsThunk,
  unlinkProductToCollection,
  unlinkProductToCollectionThunk,
} from "./collects";
import type { BundleComponent, Product, ProductChanges, ProductImage, VariantChanges, VideoLink } from "./product";
import {
  createProductImageThunk,
  createVideoUrl,
  createVideoUrlThunk,
  deleteProductImageThunk,
  deleteVideoUrlThunk,
  inOrder,
  orderProductImagesThunk,
} from "./productImages";
import { createVariantThunk, deleteVariantThunk, updateVariantThunk } from "./variants";

export const [getProduct, getProductThunk] = createThunk<Product["id"], Product>("show/products", (id) => ({
  url: `~products/${id}.json`,
  about: `products/${id}`,
}));

export const [getProductsByIds, getProductsByIdsThunk] = createThunk<Product["id"][], Product[]>(
  "index/products/byIds",
  (ids) => ({ url: "~products/by_ids.json", about: "products", params: { product_ids: ids.join(",") } }),
  asList,
);

export const [createProduct, createProductThunk] = createThunk<
  { product: ProductChanges & { variants_attributes: VariantChanges[] } },
  Product
>("create/products", (data) => ({ url: "~products.json", about: "products", method: "POST", data }));

export const [updateProduct, updateProductThunk] = createThunk<{ id: Product["id"]; data: ProductChanges }, Product>(
  "update/products",
  ({ id, data }) => ({ url: `~products/${id}.json`, about: `products/${id}`, method: "PUT", data }),
);

/** Changes the quantity of a component in a bundle, or removes it. */
export const updateBundleComponent =
  ({ bundleId, componentId, quantity, destroyMode }: ComponentChange): CompoundAction<Promise<Product>> =>
  (dispatch) => {
    const change = destroyMode ? { id: componentId, _destroy: true as const } : { id: componentId, quantity };
    return dispatch(updateProduct({ id: bundleId, data: { product_bundle_components_attributes: [change] } }));
  };

interface ComponentChange {
  bundleId: Product["id"];
  componentId: BundleComponent["id"];
  quantity?: number;
  destroyMode?: boolean;
}

export const [copyProduct, copyProductThunk] = createThunk<
  { title: string; sku: string; copy_images: boolean; product_id: Product["id"] },
  Product
>("copy/products", (data) => ({ url: "~products/copy.json", about: "products", method: "POST", data }));

/** Copies a product. A retry makes no second copy. */
export const makeCopy = (copy: Parameters<typeof copyProduct>[0]) =>
  addNamed({
    to: `products/${copy.product_id}/copies`,
    title: copy.title,
    load: () => getNamesakes(copy.title),
    create: copyProduct(copy),
  });

/** Links a video to a product. A retry makes no second link. */
export const addVideo =
  ({ id, video_links }: Product, url: string): CompoundAction<Promise<VideoLink>> =>
  (dispatch) =>
    dispatch(
      addOnce(
        {
          to: `products/${id}/videos`,
          known: video_links,
          newest: async () => (await dispatch(getProduct(id))).video_links,
          isSame: (link) => isSameText(link.url, url),
        },
        () => dispatch(createVideoUrl({ product_id: id, url })),
      ),
    );

export const [deleteProduct, deleteProductThunk] = createThunk<Product["id"]>("delete/products", (id) => ({
  url: `~products/${id}.json`,
  about: `products/${id}`,
  method: "DELETE",
}));

/** A page of a collection's products or, with `q` and the `collection_id` -1, of the search results. */
export const [getProductsByCollection, getProductsByCollectionThunk] = createThunk<
  Query & { collection_id: Collection["id"]; page: number; q?: string },
  Product[]
>(
  "index/products",
  (query) => ({
    url: "~mobile/products.json",
    about: "products",
    params: { ...query, per_page: 20 },
  }),
  asList,
);

/** Products with a similar title. After a lost answer a form looks there for its new product. No list shows them. */
export const [getNamesakes, getNamesakesThunk] = createThunk<string, Product[]>(
  "newest/products",
  (title) => ({
    url: "~mobile/products.json",
    about: "products",
    // The newest first: a common title has more products than one page.
    params: { collection_id: -1, page: 1, per_page: 100, q: title, sort: "age", sort_order: "desc" },
    meta: { skipToast: true },
  }),
  asList,
);

/** Saves the order of a collection's products that the user has made by hand. */
export const [orderProducts, orderProductsThunk] = createThunk<{
  collection_id: Collection["id"];
  product_ids: Product["id"][];
}>("order/products", (data) => ({ url: "~mobile/products/order.json", about: "products", method: "POST", data }));

interface ProductsState extends RecordsState<Product> {
  /**
   * Pictures uploaded from this device, with the URL of the local file: it can be shown before the server's copy is
   * loaded.
   */
  images: Pick<ProductImage, "id" | "filename" | "medium_url">[];
  /** The order of a collection's products that the user has made by hand, until it is saved. */
  byHand: Record<Collection["id"], Product["id"][]>;
}

declare module "@/core/state" {
  interface RootState {
    products: ProductsState;
  }
}

const records = createRecords<Product>("products", (state) => state.products);
const inCollection = (id: Collection["id"]) => `collection ${id}`;

export const { reducer: products } = createSlice({
  name: "products",
  initialState: (): ProductsState => ({ ...records.initialState(), images: [], byHand: {} }),
  reducers: {},
  extraReducers: (builder) => {
    records.follow(builder, {
      pages: getProductsByCollectionThunk,
      listOf: ({ q, collection_id }) => (q ? undefined : inCollection(collection_id)),
      opened: getProductThunk,
      changed: [updateProductThunk],
      removed: deleteProductThunk,
    });
    builder
      .addCase(createProductThunk.fulfilled, (state, { payload }) => records.receive(state, payload))
      .addCase(copyProductThunk.fulfilled, (state, { payload }) => {
        records.receive(state, payload);
        for (const id of payload.collections_ids) records.putFirst(state, [payload.id], inCollection(id));
      })
      .addCase(orderProductsThunk.pending, (state, { meta: { arg } }) => {
        state.byHand[arg.collection_id] = arg.product_ids;
        records.putFirst(state, arg.product_ids, inCollection(arg.collection_id));
      })
      .addCase(linkProductToCollectionsThunk.fulfilled, (state, { meta: { arg } }) => {
        const product = state.records[arg.product_id];
        if (product) product.collections_ids = [...new Set([...product.collections_ids, ...arg.collection_ids])];
        for (const id of arg.collection_ids) records.putFirst(state, [arg.product_id], inCollection(id));
      })
      .addCase(unlinkProductToCollectionThunk.fulfilled, (state, { meta: { arg } }) => {
        const product = state.records[arg.product_id];
        if (product) product.collections_ids = product.collections_ids.filter((id) => id !== arg.collection_id);
        records.remove(state, arg.product_id, inCollection(arg.collection_id));
      })

      // Changes of a product's parts, which have requests of their own.
      .addCase(createProductImageThunk.fulfilled, (state, { payload, meta: { arg } }) => {
        put(state.records[arg.productId]?.images, payload);
        state.images.push({ id: payload.id, filename: payload.filename, medium_url: arg.path });
      })
      .addCase(deleteProductImageThunk.fulfilled, ({ records }, { meta: { arg } }) => {
        drop(records[arg.productId]?.images, arg.imageId);
      })
      .addCase(orderProductImagesThunk.fulfilled, ({ records }, { meta: { arg } }) => {
        const product = records[arg.productId];
        if (product) product.images = inOrder(product.images, arg.ids);
      })
      .addCase(createVideoUrlThunk.fulfilled, ({ records }, { payload, meta: { arg } }) => {
        put(records[arg.product_id]?.video_links, payload);
      })
      .addCase(deleteVideoUrlThunk.fulfilled, ({ records }, { meta: { arg } }) => {
        drop(records[arg.product_id]?.video_links, arg.id);
      })
      .addCase(createVariantThunk.fulfilled, ({ records }, { payload, meta: { arg } }) => {
        put(records[arg.productId]?.variants, payload);
      })
      .addCase(updateVariantThunk.fulfilled, ({ records }, { payload, meta: { arg } }) => {
        const variant = records[arg.productId]?.variants.find(({ id }) => id === payload.id);
        if (variant) Object.assign(variant, payload);
      })
      .addCase(deleteVariantThunk.fulfilled, ({ records }, { meta: { arg } }) => {
        drop(records[arg.productId]?.variants, arg.variantId);
      })

      .addMatcher(isAnyOf(getProductsByIdsThunk.fulfilled, getNamesakesThunk.fulfilled), (state, { payload }) => {
        for (const product of payload) records.receive(state, product);
      })
      .addMatcher(
        isAnyOf(orderProductsThunk.fulfilled, orderProductsThunk.rejected),
        ({ byHand }, { meta: { arg } }) => {
          // Unless the user has changed the order again meanwhile.
          if (asItWas(byHand)[arg.collection_id] === arg.product_ids) delete byHand[arg.collection_id];
        },
      )
      .addMatcher(getProductsByCollectionThunk.fulfilled.match, (state, { meta: { arg } }) => {
        const ids = state.byHand[arg.collection_id];
        if (ids) records.putFirst(state, ids, inCollection(arg.collection_id));
      });
  },
});

/** A collection's products, with a search through all products, for `useSearchableList`. */
export const productsIn = (collectionId: Collection["id"]) =>
  records.searchable({
    list: inCollection(collectionId),
    filter: ({ filters }) => filters.products,
    load: (page, filter) => getProductsByCollection({ collection_id: collectionId, page, ...filter }),
    find: (page, q) => getProductsByCollection({ collection_id: -1, page, q }),
  });

export const productRecord = records.single(getProduct);

/**
 * Makes these the only categories of a product. After a failure it can be called again: it sends only what is missing.
 */
export const putIntoCollections =
  (product_id: Product["id"], ids: Collection["id"][]): CompoundAction<Promise<void>> =>
  async (dispatch, getState) => {
    const now = records.selectRecord(getState(), product_id)?.collections_ids ?? [];
    const left = now.filter((id) => !ids.includes(id));
    const entered = ids.filter((id) => !now.includes(id));
    for (const collection_id of left) await dispatch(unlinkProductToCollection({ product_id, collection_id }));
    if (entered.length > 0) await dispatch(linkProductToCollections({ product_id, collection_ids: entered }));
  };

/** The products with these ids, as far as they are loaded. */
export const selectProductsByIds = createSteadySelector(
  [(state: RootState) => state.products.records, (_: RootState, ids: Product["id"][]) => ids],
  (known, ids) => ids.flatMap((id) => known[id] ?? []),
);

/** Adds a part, or replaces it if the product was loaded with it before this answer arrived. */
function put<Part extends { id: number }>(parts: Part[] | undefined, part: Part) {
  const place = parts?.findIndex(({ id }) => id === part.id) ?? -1;
  if (place >= 0) parts?.splice(place, 1, part);
  else parts?.push(part);
}

function drop(parts: { id: number }[] | undefined, id: number) {
  const place = parts?.findIndex((part) => part.id === id) ?? -1;
  if (place >= 0) parts?.splice(place, 1);
}
