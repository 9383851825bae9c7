import { useEffect } from "react";
import { type CompoundAction, useTypeSelector } from "@/core/state";
import type { Product, Variant } from "@/data/catalogue/product";
import { getProductsByIds, selectProductsByIds } from "@/data/catalogue/products";
import type { OrderLine } from "@/data/orders/order";
import { useBeside } from "@/kit/record/useRecord";

/** Loads the products and bundles of an order's lines, and again whenever the record with these lines is loaded. */
export function useLineProducts(lines: readonly OrderLine[], record = unsaved) {
  const wanted = quantitiesOf(lines);
  const ids = [...wanted.keys()];
  const products = useTypeSelector((state) => selectProductsByIds(state, ids));
  const { answer: held, renew } = useBeside(record, () => loadProducts(ids), ids.join() || null);
  // A change of the quantity changes the stock, too.
  useEffect(renew, [[...wanted.values()].join()]);

  return {
    products,
    /** Whether the product or variant was deleted: the server's answer doesn't contain it. */
    isRemoved: ({ product_id, variant_id }: Partial<OrderLine>) =>
      !product_id || held?.get(product_id)?.includes(variant_id ?? 0) === false,
  };
}

/** A new order, which isn't loaded. */
const unsaved = { round: 1 };

/** Returns the variants that each product has now: none if it was deleted. */
const loadProducts =
  (ids: Product["id"][]): CompoundAction<Promise<Map<Product["id"], Variant["id"][]>>> =>
  async (dispatch) => {
    const packs = [...Array(Math.ceil(ids.length / PACK)).keys()].map((at) => ids.slice(at * PACK, (at + 1) * PACK));
    const products = (await Promise.all(packs.map((pack) => dispatch(getProductsByIds(pack))))).flat();
    const variantsOf = (id: Product["id"]) => products.find((product) => product.id === id)?.variants ?? [];
    return new Map(ids.map((id) => [id, variantsOf(id).map((variant) => variant.id)]));
  };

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
