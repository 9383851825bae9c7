import { createThunk, withFields } from "@/core/requests/requests";
import type { Product, Variant, VariantChanges } from "./product";

export const [createVariant, createVariantThunk] = createThunk<
  { productId: Product["id"]; data: VariantChanges },
  Variant
>(
  "create/variants",
  ({ productId, data }) => ({
    url: `~products/${productId}/variants.json`,
    about: `products/${productId}`,
    method: "POST",
    data,
  }),
  withFields("id"),
);

interface VariantKey {
  productId: Product["id"];
  variantId: Variant["id"];
}

export const [updateVariant, updateVariantThunk] = createThunk<VariantKey & { data: VariantChanges }, Variant>(
  "update/variants",
  ({ productId, variantId, data }) => ({
    url: `~products/${productId}/variants/${variantId}.json`,
    about: `products/${productId}`,
    method: "PUT",
    data: withoutComputed(data),
  }),
  withFields("id"),
);

export const [deleteVariant, deleteVariantThunk] = createThunk<VariantKey>(
  "delete/variants",
  ({ productId, variantId }) => ({
    url: `~products/${productId}/variants/${variantId}.json`,
    about: `products/${productId}`,
    method: "DELETE",
  }),
);

/** The server computes these fields itself. */
const withoutComputed = (data: VariantChanges): VariantChanges =>
  Object.fromEntries(Object.entries(data).filter(([key]) => key !== "prices" && !/^quantity_at_warehouse\d/.test(key)));
