import { useEffect } from "react";
import type { ScreenProps } from "@/core/navigation";
import { productRecord } from "@/data/catalogue/products";
import { NoRecord } from "@/kit/record/NoRecord";
import { useRecord } from "@/kit/record/useRecord";
import { cardRouteOf } from "./cardRouteOf";
import { ProductForm } from "./ProductForm";

/** A product's card. It first shows what a list or another screen has loaded, then the whole record. */
export function ProductScreen({ isBundle = false, ...props }: ScreenProps<"Product"> & { isBundle?: boolean }) {
  const { cachedProduct } = props.route.params;
  // In a notification the id is a string.
  const id = Number(props.route.params.id);
  const load = useRecord(productRecord, id);
  // Bundles have a card of their own. If only the id was known, the wrong one may have been opened.
  useEffect(() => {
    if (!load.isWhole || !load.record) return;
    const { name, params } = props.route;
    const rightRoute = cardRouteOf(load.record, name);
    if (rightRoute !== name) props.navigation.replace(rightRoute, { ...params, id, title: load.record.title });
  }, [load.isWhole]);

  const product = load.record ?? (load.failure ? undefined : cachedProduct);

  if (!product) return <NoRecord load={load} />;
  return <ProductForm key={id} {...props} isBundle={isBundle} product={product} load={load} />;
}
