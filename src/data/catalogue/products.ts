import { createEntityAdapter, createSlice, type EntityState, original, type PayloadAction } from "@reduxjs/toolkit";
import { createThunk } from "@/core/requests";
import { checkAuthorizationFailure, logout } from "@/core/session";
import type { CompoundAction, RootState } from "@/core/state";
import { createSteadySelector } from "../lists/createSteadySelector";
import { noteNoAccess } from "../lists/noteNoAccess";
import { createSide, questionOf } from "../lists/pagedList";
import { putFirst } from "../lists/putFirst";
import type { Collection } from "./collection";
import { deleteCollectionThunk, getCollectionsThunk, resetCollectionChildren } from "./collections";
import { linkProductToCollectionsThunk, unlinkProductToCollectionThunk } from "./collects";
import type { BundleComponent, Product, ProductChanges, ProductImage, VariantChanges } from "./product";
import { createProductImageThunk } from "./productImages";
import { getProductsByCollectionThunk, resetProducts } from "./productPages";

export const [getProduct, getProductThunk] = createThunk<Product["id"], Product>("show/products", (id) => ({
  url: `~products/${id}.json`,
}));

export const [getProductsByIds, getProductsByIdsThunk] = createThunk<Product["id"][], Product[]>(
  "index/products/byIds",
  (ids) => ({ url: "~products/by_ids.json", params: { product_ids: ids.join(",") } }),
);

export const [createProduct, createProductThunk] = createThunk<
  { product: ProductChanges & { variants_attributes: VariantChanges[] } },
  Product
>("create/products", (data) => ({ url: "~products.json", method: "POST", data }));

export const [updateProduct, updateProductThunk] = createThunk<{ id: Product["id"]; data: ProductChanges }, Product>(
  "update/products",
  ({ id, data }) => ({ url: `~products/${id}.json`, method: "PUT", data }),
);

/** Changes how many of a component are in a bundle, or takes it out. */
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
>("copy/products", (data) => ({ url: "~products/copy.json", method: "POST", data }));

export const [deleteProduct, deleteProductThunk] = createThunk<Product["id"]>("delete/products", (id) => ({
  url: `~products/${id}.json`,
  method: "DELETE",
}));

/** Sets the order by hand of a collection's products. */
export const [orderProducts, orderProductsThunk] = createThunk<{
  collection_id: Collection["id"];
  product_ids: Product["id"][];
}>("order/products", (data) => ({ url: "~mobile/products/order.json", method: "POST", data }));

const adapter = createEntityAdapter<Product>();
const found = createSide<Product>()({
  records: "searchProducts",
  nextPage: "searchNextPage",
  lastPage: "lastSearchPage",
  query: "currentQuery",
});

type ProductsState = typeof found.state & {
  /** The user may not see the store's products. */
  noAccess: boolean;
  /** What each collection shows, in its order; only of those that were opened. */
  productIds: Record<Collection["id"], Product["id"][]>;
  /** All that were loaded, wherever they are shown. */
  products: EntityState<Product, number>;
  fetchingSearch: boolean;
  /** Uploaded from this device; the address is that of the local file, which shows before the store's copy does. */
  images: Pick<ProductImage, "id" | "filename" | "medium_url">[];
};

declare module "@/core/state" {
  interface RootState {
    products: ProductsState;
  }
}

const initialState = (): ProductsState => ({
  ...found.initialState(),
  noAccess: false,
  productIds: {},
  products: adapter.getInitialState(),
  fetchingSearch: false,
  images: [],
});

const slice = createSlice({
  name: "products",
  initialState,
  reducers: {
    /** A card hands over what it changed by another request. */
    replaceProduct: (state, { payload }: PayloadAction<Product>) => patch(state, payload),
    resetSearchProducts(state) {
      found.reset(state);
      state.fetchingSearch = false;
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(getProductsByCollectionThunk.pending, (state, { meta: { arg } }) => {
        if (arg.q) {
          found.ask(state, arg);
          if (found.isWanted(state, arg)) state.fetchingSearch = true;
        } else if (arg.page === 1) {
          state.asked[arg.collection_id] = questionOf(arg);
        }
      })
      .addCase(getProductsByCollectionThunk.fulfilled, (state, { payload, meta: { arg } }) => {
        state.noAccess = false;
        if (arg.q) {
          if (found.isWanted(state, arg)) state.fetchingSearch = false;
          found.take(state, arg, payload, arg.q);
        } else if (state.asked[arg.collection_id] === questionOf(arg)) {
          const shown = arg.page === 1 ? [] : (state.productIds[arg.collection_id] ?? []);
          state.productIds[arg.collection_id] = [...new Set([...shown, ...payload.map(({ id }) => id)])];
          adapter.setMany(state.products, payload);
        }
      })
      .addCase(getProductsByCollectionThunk.rejected, (state, action) => {
        const { arg } = action.meta;
        if (arg.q && found.isWanted(state, arg)) state.fetchingSearch = false;
        noteNoAccess(state, action);
      })
      .addCase(resetProducts, (state) => {
        state.asked = { searchProducts: state.asked.searchProducts };
        state.productIds = {};
        adapter.removeAll(state.products);
      })

      .addCase(getProductThunk.fulfilled, (state, { payload }) => {
        const { id } = payload;
        if (!(id in state.products.entities) && !found.has(state, id)) adapter.addOne(state.products, payload);
        else patch(state, payload);
      })
      .addCase(getProductsByIdsThunk.fulfilled, (state, { payload }) => {
        adapter.setMany(state.products, payload);
      })
      .addCase(createProductThunk.fulfilled, (state, { payload }) => {
        adapter.setOne(state.products, payload);
      })
      .addCase(updateProductThunk.fulfilled, (state, { payload }) => patch(state, payload))
      .addCase(copyProductThunk.fulfilled, (state, { payload }) => {
        adapter.setOne(state.products, payload);
        showFirst(state, payload.id, payload.collections_ids);
      })
      .addCase(deleteProductThunk.fulfilled, (state, { meta: { arg: id } }) => {
        for (const collectionId of Object.keys(state.productIds)) hide(state, id, Number(collectionId));
        adapter.removeOne(state.products, id);
        found.remove(state, id);
      })

      .addCase(orderProductsThunk.pending, (state, { meta: { arg } }) => {
        state.productIds[arg.collection_id] = arg.product_ids;
      })
      .addCase(linkProductToCollectionsThunk.fulfilled, (state, { meta: { arg } }) =>
        showFirst(state, arg.product_id, arg.collection_ids),
      )
      .addCase(unlinkProductToCollectionThunk.fulfilled, (state, { meta: { arg } }) =>
        hide(state, arg.product_id, arg.collection_id),
      )
      .addCase(deleteCollectionThunk.fulfilled, (state, { meta: { arg: id } }) => forget(state, id))
      .addCase(resetCollectionChildren, (state, { payload: id }) => forget(state, id))
      .addCase(getCollectionsThunk.fulfilled, (state, { payload, meta: { arg } }) => {
        // The products of a child that came again are loaded from their first page, so the former pages must go.
        if (arg.parent_id !== null) for (const { id } of payload) unload(state, id);
      })
      .addCase(createProductImageThunk.fulfilled, (state, { payload: { id, filename }, meta: { arg } }) => {
        state.images.push({ id, filename, medium_url: arg.path });
      })
      .addCase(logout, initialState)
      .addCase(checkAuthorizationFailure, initialState);
  },
});

export const { reducer: products } = slice;
export const { replaceProduct, resetSearchProducts } = slice.actions;

export const productsSelectors = adapter.getSelectors((state: RootState) => state.products.products);
export const searchProductsSelectors = found.adapter.getSelectors((state: RootState) => state.products.searchProducts);

/** What a collection shows. Each screen of the catalogue makes a selector of its own. */
export const createSelectorByCollectionId = () =>
  createSteadySelector(
    [productsSelectors.selectEntities, (state: RootState, id: Collection["id"]) => state.products.productIds[id]],
    (entities, ids = []) => pick(entities, ids),
  );

export const selectProductsByIds = createSteadySelector(
  [productsSelectors.selectEntities, (_: RootState, ids: Product["id"][]) => ids],
  (entities, ids) => pick(entities, ids),
);

const pick = (entities: Record<Product["id"], Product>, ids: Product["id"][]): Product[] =>
  ids.flatMap((id) => entities[id] ?? []);

function patch(state: ProductsState, product: Product) {
  adapter.updateOne(state.products, { id: product.id, changes: product });
  found.patch(state, product.id, product);
}

/** Puts a product at the head of those collections that were opened. */
function showFirst(state: ProductsState, id: Product["id"], collectionIds: Collection["id"][]) {
  for (const collectionId of collectionIds) {
    const ids = state.productIds[collectionId];
    if (ids) state.productIds[collectionId] = putFirst(id, ids);
  }
}

function hide(state: ProductsState, id: Product["id"], collectionId: Collection["id"]) {
  const ids = state.productIds[collectionId];
  if (ids) state.productIds[collectionId] = ids.filter((other) => other !== id);
}

/** Drops what a collection showed; a product stays when it belongs to another one too. */
function forget(state: ProductsState, collectionId: Collection["id"]) {
  // The state as it was is looked through a hundred times faster than its draft.
  const own = Object.values(original(state)?.products.entities ?? {}).filter(
    ({ collections_ids: [first, ...others] }) => first === collectionId && !others.length,
  );
  adapter.removeMany(
    state.products,
    own.map(({ id }) => id),
  );
  unload(state, collectionId);
  state.noAccess = false;
}

/** Pages that are still on their way count for nothing. */
function unload(state: ProductsState, collectionId: Collection["id"]) {
  delete state.productIds[collectionId];
  delete state.asked[collectionId];
}
