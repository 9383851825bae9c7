import type { Product, Variant } from "@/data/catalogue/product";

/** The catalogue as a picker hands over what was chosen, with the key of the screen that wants it. */
export interface PickerParams {
  /** A variant for an order. */
  choiseMode?: boolean;
  /** A product for another one's strips. */
  supplementaryMode?: boolean;
  /** Also leads back to that screen. */
  choiceCallback?: (variant: Variant, quantity: number, keyToReturn: string, product: Product) => void;
  keyToReturn?: string;
}
