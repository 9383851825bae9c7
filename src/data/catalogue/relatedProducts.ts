import { asList, createThunk } from "@/core/requests/requests";
import type { Product } from "./product";

/** The related product itself, not the relation. */
type Related = Pick<Product, "id">;

/** Products that are often bought together with this one. */
export const [loadSupplementariesProduct, loadSupplementariesProductThunk] = createThunk<Product["id"], Related[]>(
  "index/supplementaries",
  (id) => ({ url: `~products/${id}/supplementaries.json`, about: `products/${id}` }),
  asList,
);

export const [createSupplementariesProduct, createSupplementariesProductThunk] = createThunk<{
  productId: Product["id"];
  supplementary_ids: Product["id"][];
}>("create/supplementaries", ({ productId, supplementary_ids }) => ({
  url: `~products/${productId}/supplementaries.json`,
  about: `products/${productId}`,
  method: "POST",
  data: { supplementary_ids },
}));

export const [deleteSupplementariesProduct, deleteSupplementariesProductThunk] = createThunk<{
  productId: Product["id"];
  supplementaryId: Product["id"];
}>("delete/supplementaries", ({ productId, supplementaryId }) => ({
  url: `~products/${productId}/supplementaries/${supplementaryId}.json`,
  about: `products/${productId}`,
  method: "DELETE",
}));

/** Products that can be bought instead of this one. */
export const [loadSimilarsProduct, loadSimilarsProductThunk] = createThunk<Product["id"], Related[]>(
  "index/similars",
  (id) => ({ url: `~products/${id}/similars.json`, about: `products/${id}` }),
  asList,
);

export const [createSimilarsProduct, createSimilarsProductThunk] = createThunk<{
  productId: Product["id"];
  similar_ids: Product["id"][];
}>("create/similars", ({ productId, similar_ids }) => ({
  url: `~products/${productId}/similars.json`,
  about: `products/${productId}`,
  method: "POST",
  data: { similar_ids },
}));

export const [deleteSimilarsProduct, deleteSimilarsProductThunk] = createThunk<{
  productId: Product["id"];
  similarId: Product["id"];
}>("delete/similars", ({ productId, similarId }) => ({
  url: `~products/${productId}/similars/${similarId}.json`,
  about: `products/${productId}`,
  method: "DELETE",
}));
