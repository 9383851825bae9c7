import type { Product, Variant } from "@/data/catalogue/product";

/** The params that turn the catalogue into a picker. */
export interface PickerParams {
  /** The user chooses a variant for an order. */
  choiseMode?: boolean;
  /** The user chooses a related product. */
  supplementaryMode?: boolean;
  /** Gets the choice and `keyToReturn`, and leads back to the screen that opened the catalogue. */
  choiceCallback?: (variant: Variant, quantity: number, keyToReturn: string, product: Product) => void;
  keyToReturn?: string;
}
