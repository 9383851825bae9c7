/*
 * Answers with lists of products for a store and changes the manual order of a collection. A list
 * request goes through `searched` when the query has `q`, otherwise through `browsed`. Both join
 * products with their variants into rows, give each row a sort key and hand back bare products.
 * The route then cuts out a page and lets `whole` fill in the details. Manual order lives in the
 * collection's `product_ids`, which `putFirst` rewrites and `browsed` reads.
 */
import type { Context } from "hono";
import { found, listIn, pageOf, sorted } from "../base/paging";
import type { Store } from "../base/store";
import { collections, readsCatalogue, shownIn } from "./collections";
import type { Product, Variant } from "./goods";
import { byProduct, products, variants, whole } from "./products";
import { adminRoutes, needs, type StoreEnv } from "./session";

/** The list of products, with search and sorting. */
export const productListRoutes = adminRoutes();

// An empty `q` still counts as a search, because the test is for undefined. Paging comes before
// `whole`, so details are put together for one page and not for the full list.
productListRoutes.get("/mobile/products.json", readsCatalogue, (context) => {
  const { store } = context.var;
  const list = context.req.query("q") === undefined ? browsed(context) : searched(context);
  return context.json(whole(store, pageOf(context, list)));
});

productListRoutes.get("/products/by_ids.json", ({ var: { store }, req, json }) => {
  // The answer follows the order of the ids in the query, not that of the store, and ids without a
  // product drop out. With products 2 and 5 in the store, "5,99,2" gives 5 and then 2.
  const held = new Map(products.all(store).map((product) => [product.id, product]));
  const ids = (req.query("product_ids") ?? "").split(",").map(Number);
  return json(
    whole(
      store,
      ids.flatMap((id) => held.get(id) ?? []),
    ),
  );
});

productListRoutes.post(
  "/mobile/products/order.json",
  needs("products_collections_editing"),
  async ({ var: { store }, req, json }) => {
    const { collection_id, product_ids } = await req.json();
    putFirst(store, collection_id, product_ids);
    return json({});
  },
);

/** Moves products to the top of a collection that is sorted by hand. */
export function putFirst(store: Store, collectionId: number, ids: number[]) {
  const collection = collections.get(store, collectionId);
  // The given ids go first in their given order, and the rest keep their places: [7, 3, 9] with
  // ids [9] becomes [9, 7, 3]. An id that wasn't in the list is added to it.
  collection.product_ids = [...ids, ...collection.product_ids.filter((id) => !ids.includes(id))];
}

function searched({ var: { store }, req }: Context<StoreEnv>): Product[] {
  const { q, sort = "", sort_order } = req.query();
  const textsOf = ({ product, variants }: Row) => [product.title, ...variants.map(({ sku }) => sku)];
  // An unknown or absent `sort` gives all rows the same key, 0, so the key prefers no row to
  // another.
  return inOrder(found(rowsOf(store), q, textsOf), keys[sort] ?? (() => 0), sort_order);
}

function browsed(context: Context<StoreEnv>): Product[] {
  const { store } = context.var;
  const { collection_id = "1", sort, sort_order } = context.req.query();
  const collection = collections.get(store, collection_id);
  const collectionIds = shownIn(store, collection);
  const availabilities = listIn(context, "a");
  // A product stays if it is in at least one of the collections from `shownIn`. With no
  // availability chosen the second filter lets all rows through; otherwise one variant in stock is
  // enough for "t".
  const rows = rowsOf(store)
    .filter(({ product }) => product.collections_ids.some((id) => collectionIds.has(id)))
    .filter((row) => !availabilities.length || availabilities.includes(row.variants.some(isInStock) ? "t" : "f"));

  // A sort in the query wins over the collection's own. Type 7 isn't in `sortTypes`, so it becomes
  // "manual", which has no entry in `keys` and makes the line with `places` supply the key.
  const [field, order] = sort ? [sort, sort_order] : (sortTypes[collection.sort_type] ?? ["manual"]);
  // Maps a product's id to its index in the manual order. Products that aren't listed there get
  // `places.size`, one more than the last index, and so share a key above all listed ones.
  const places = new Map(collection.product_ids.map((id, index) => [id, index]));
  return inOrder(rows, keys[field] ?? (({ product }) => places.get(product.id) ?? places.size), order);
}

function rowsOf(store: Store): Row[] {
  const variantsOf = byProduct(variants.all(store));
  return products.all(store).map((product) => ({ product, variants: variantsOf.get(product.id) ?? [] }));
}

const inOrder = (rows: Row[], keyOf: (row: Row) => string | number, order: string | undefined) =>
  sorted(
    rows.map((row) => ({ product: row.product, key: keyOf(row) })),
    "key",
    order,
  ).map(({ product }) => product);

interface Row {
  product: Product;
  variants: Variant[];
}

/**
 * A quantity of null counts as in stock; 0 doesn't.
 */
const isInStock = ({ quantity }: Variant) => quantity === null || quantity > 0;

const keys: Record<string, (row: Row) => string | number> = {
  title: ({ product }) => product.title,
  // The key is the time of creation, so a larger number means a newer product, and "desc" stands
  // for the newest first.
  age: ({ product }) => Date.parse(product.created_at),
  // The cheapest variant decides. Without variants `Math.min` gives Infinity.
  price: (row) => Math.min(...row.variants.map(({ price }) => Number(price))),
  // The largest discount among the variants, as a fraction: price 750 with old price 1000 gives
  // 0.25. Without an old price the variant is compared with itself, which gives 0.
  discount: (row) =>
    Math.max(...row.variants.map(({ price, old_price }) => 1 - Number(price) / Number(old_price ?? price))),
  sort_weight: ({ product }) => product.sort_weight,
  popularity: ({ product }) => product.popularity,
};

/** The values of a collection's `sort_type`; 7 is sorted by hand. */
const sortTypes: Record<number, [field: string, order: "asc" | "desc"]> = {
  1: ["title", "asc"],
  2: ["title", "desc"],
  3: ["age", "desc"],
  4: ["age", "asc"],
  5: ["price", "desc"],
  6: ["price", "asc"],
  8: ["discount", "desc"],
  9: ["discount", "asc"],
  10: ["sort_weight", "asc"],
  11: ["sort_weight", "desc"],
  12: ["popularity", "asc"],
  13: ["popularity", "desc"],
};
