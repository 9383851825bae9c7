import { createThunk } from "@/core/requests/requests";
import type { Collection } from "./collection";
import type { Product } from "./product";

export const [linkProductToCollections, linkProductToCollectionsThunk] = createThunk<{
  product_id: Product["id"];
  collection_ids: Collection["id"][];
}>("create/collects", ({ product_id, collection_ids }) => ({
  url: "~collects/group_create.json",
  about: `products/${product_id}`,
  method: "POST",
  data: { product_ids: [product_id], collection_ids },
}));

export const [unlinkProductToCollection, unlinkProductToCollectionThunk] = createThunk<{
  product_id: Product["id"];
  collection_id: Collection["id"];
}>("delete/collects", ({ product_id, collection_id }) => ({
  url: "~collects/group_destroy.json",
  about: `products/${product_id}`,
  method: "DELETE",
  data: { product_ids: [product_id], collection_id },
}));
