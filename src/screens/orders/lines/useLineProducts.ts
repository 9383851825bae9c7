import { useEffect, useRef, useState } from "react";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import type { Product, Variant } from "@/data/catalogue/product";
import { getProductsByIds, selectProductsByIds } from "@/data/catalogue/products";
import type { OrderLine } from "@/data/orders/order";

/**
 * Loads the products and bundles of an order's lines. A change of the quantity loads the product again, since its stock
 * changes, too.
 */
export function useLineProducts(lines: readonly OrderLine[]) {
  const dispatch = useAppDispatch();
  const wanted = quantitiesOf(lines);
  const ids = [...wanted.keys()];
  const products = useTypeSelector((state) => selectProductsByIds(state, ids));
  const asked = useRef(new Map<Product["id"], number>());
  /** The variants of each product in the latest answer. */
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
    /** Whether the product or variant was deleted: the server's answer doesn't contain it. */
    isRemoved: ({ product_id, variant_id }: Partial<OrderLine>) =>
      !product_id || held[product_id]?.includes(variant_id ?? 0) === false,
  };
}

const idOf = ({ id }: Variant) => id;

/** The server's limit of ids in one request. */
const PACK = 100;

function quantitiesOf(lines: readonly OrderLine[]) {
  const quantities = new Map<Product["id"], number>();
  const add = (id: Product["id"] | null | undefined, quantity: number) =>
    id && quantities.set(id, (quantities.get(id) ?? 0) + quantity);
  for (const { product_id, quantity } of lines) add(product_id, Number(quantity));
  for (const { bundle_id } of lines) add(bundle_id, 0);
  return quantities;
}
