import type { ReactNode } from "react";
import type { Product } from "@/data/catalogue/product";
import { productRecord } from "@/data/catalogue/products";
import { NoRecord } from "@/kit/record/NoRecord";
import { useRecord } from "@/kit/record/useRecord";

export interface OfProduct {
  product: Product;
  /** Loads the product again, right before the choice is sent. */
  current: () => Promise<Product>;
}

interface Props {
  id?: Product["id"];
  children: (given: OfProduct) => ReactNode;
}

/**
 * Waits until the whole product is loaded, for choices that are sent as a whole, such as all options. A list's version of
 * the product may lack some of them, and the server would remove these.
 */
export function PresentProduct({ id = 0, children }: Props) {
  const load = useRecord(productRecord, id);
  if (!load.record || !load.isWhole) return <NoRecord load={load} />;
  return children({ product: load.record, current: load.current });
}
