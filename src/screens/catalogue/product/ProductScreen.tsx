import { useEffect } from "react";
import type { ScreenProps } from "@/core/navigation";
import { productRecord } from "@/data/catalogue/products";
import { NoRecord } from "@/kit/record/NoRecord";
import { useRecord } from "@/kit/record/useRecord";
import { cardRouteOf } from "./cardRouteOf";
import { ProductForm } from "./ProductForm";

/** The card of a product: at once what a list or another screen knows of it, then all. */
export function ProductScreen({ isBundle = false, ...props }: ScreenProps<"Product"> & { isBundle?: boolean }) {
  const { cachedProduct } = props.route.params;
  // A notice may name it as a text.
  const id = Number(props.route.params.id);
  const load = useRecord(productRecord, id);
  // Where only its id was known, the other kind of card may have been opened.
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
