import { useEffect, useRef, useState } from "react";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import type { Product, Variant } from "@/data/catalogue/product";
import { getProductsByIds, selectProductsByIds } from "@/data/catalogue/products";
import type { OrderLine } from "@/data/orders/order";

/**
 * The products and bundles that an order's lines belong to. Each is asked for once and, for its stock, again when the
 * order wants another quantity of it.
 */
export function useLineProducts(lines: readonly OrderLine[]) {
  const dispatch = useAppDispatch();
  const wanted = quantitiesOf(lines);
  const ids = [...wanted.keys()];
  const products = useTypeSelector((state) => selectProductsByIds(state, ids));
  const asked = useRef(new Map<Product["id"], number>());
  /** The variants that each has, as the store has said since it was asked last. */
  const [held, setHeld] = useState<Partial<Record<Product["id"], Variant["id"][]>>>({});
  const note = (noted: Product["id"][], variantsOf: (id: Product["id"]) => Variant["id"][] | undefined) =>
    setHeld((before) => ({ ...before, ...Object.fromEntries(noted.map((id) => [id, variantsOf(id)])) }));

  useEffect(() => {
    const due = ids.filter((id) => asked.current.get(id) !== wanted.get(id));
    for (const id of due) asked.current.set(id, wanted.get(id) ?? 0);
    if (due.length > 0) note(due, () => undefined);
    for (let start = 0; start < due.length; start += PACK) {
      const pack = due.slice(start, start + PACK);
      dispatch(getProductsByIds(pack)).then(
        (answer) => note(pack, (id) => answer.find((product) => product.id === id)?.variants.map(idOf) ?? []),
        () => {
          for (const id of pack) asked.current.delete(id);
        },
      );
    }
  }, [lines]);

  return {
    products,
    /** Only an answer without the product or the variant tells that the store doesn't have it. */
    isRemoved: ({ product_id, variant_id }: Partial<OrderLine>) =>
      !product_id || held[product_id]?.includes(variant_id ?? 0) === false,
  };
}

const idOf = ({ id }: Variant) => id;

/** How many the server takes at once. */
const PACK = 100;

function quantitiesOf(lines: readonly OrderLine[]) {
  const quantities = new Map<Product["id"], number>();
  const add = (id: Product["id"] | null | undefined, quantity: number) =>
    id && quantities.set(id, (quantities.get(id) ?? 0) + quantity);
  for (const { product_id, quantity } of lines) add(product_id, Number(quantity));
  for (const { bundle_id } of lines) add(bundle_id, 0);
  return quantities;
}
