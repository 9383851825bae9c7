import type { Product, Variant } from "@/data/catalogue/product";

/** The params that turn the catalogue into a picker. */
export interface PickerParams {
  /** The user chooses a variant for an order. */
  choiseMode?: boolean;
  /** The user chooses a related product. */
  supplementaryMode?: boolean;
  /** Gets the choice, and returns to the screen with the key `keyToReturn`. */
  choiceCallback?: (variant: Variant, quantity: number, keyToReturn: string, product: Product) => void;
  keyToReturn?: string;
}
