import type { ReactNode } from "react";
import type { Product } from "@/data/catalogue/product";
import { productRecord } from "@/data/catalogue/products";
import { NoRecord } from "@/kit/record/NoRecord";
import { useRecord } from "@/kit/record/useRecord";

export interface OfProduct {
  product: Product;
  /** The product as it is when the choice is sent. */
  current: () => Promise<Product>;
}

interface Props {
  id?: Product["id"];
  children: (given: OfProduct) => ReactNode;
}

/**
 * For choices that are sent as a whole, such as all options. They wait for the product as it is now: what a list knows may
 * lack some of them, and the store would take these away.
 */
export function PresentProduct({ id = 0, children }: Props) {
  const load = useRecord(productRecord, id);
  if (!load.record || !load.isWhole) return <NoRecord load={load} />;
  return children({ product: load.record, current: load.current });
}
