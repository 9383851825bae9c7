import type { RouteName } from "@/core/navigation";
import type { Product } from "@/data/catalogue/product";

/** The card that shows a product: bundles have one of their own, and so has the orders tab. */
export function cardRouteOf({ product_bundle_components }: Product, current: RouteName) {
  const isBundle = product_bundle_components?.length > 0;
  if (current.endsWith("InOrder")) return isBundle ? "BundleInOrder" : "ProductInOrder";
  return isBundle ? "Bundle" : "Product";
}
