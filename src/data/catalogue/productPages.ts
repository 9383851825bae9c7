import { createAction } from "@reduxjs/toolkit";
import type { Query } from "@/core/query";
import { createThunk } from "@/core/requests";
import type { Collection } from "./collection";
import type { Product } from "./product";

/**
 * A page of a collection's products, chosen by the products filter, or of what a search for `q` found (then
 * `collection_id` is -1). The products keep the rows; the collections keep how far each of them is loaded.
 */
export const [getProductsByCollection, getProductsByCollectionThunk] = createThunk<ProductsQuery, Product[]>(
  "index/products",
  (query) => ({ url: "~mobile/products.json", params: { ...query, per_page: 20 } }),
);

export type ProductsQuery = Query & { collection_id: Collection["id"]; page: number; q?: string };

/** Forgets all pages of all collections: the filter has changed. */
export const resetProducts = createAction("products/resetProducts");
