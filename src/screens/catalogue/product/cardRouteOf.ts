import type { RouteName } from "@/core/navigation";
import type { Product } from "@/data/catalogue/product";

/** The route of a product's card. Bundles have another one, and so has the orders tab. */
export function cardRouteOf({ product_bundle_components }: Product, current: RouteName) {
  const isBundle = product_bundle_components?.length > 0;
  if (current.endsWith("InOrder")) return isBundle ? "BundleInOrder" : "ProductInOrder";
  return isBundle ? "Bundle" : "Product";
}
