import { strings } from "@/texts/strings";
import { SortTypes } from "../lists/sortTypes";

export const ProductsSorts = {
  TITLE: "title",
  PRICE: "price",
  AGE: "age",
  DISCOUNT: "discount",
  SORT_WEIGHT: "sort_weight",
  POPULARITY: "popularity",
} as const;
export type ProductsSorts = (typeof ProductsSorts)[keyof typeof ProductsSorts];

/** "t" is in stock, "f" is not. */
type Availability = "t" | "f";

export type ProductsFilter = {
  /** A list for the server, although at most one value is chosen. */
  a: Availability[] | null;
  /** Null for the category's own sorting. */
  sort: ProductsSorts | null;
  sort_order: SortTypes;
};

export const productsDefaults: ProductsFilter = { a: null, sort: null, sort_order: SortTypes.ASC };

export const productsAvailabilities: { id: Availability | null; title: string }[] = [
  { id: null, title: strings.allFilters },
  { id: "t", title: strings.inStock },
  { id: "f", title: strings.outStock },
];

export const productsSorts = [
  { id: null, title: strings.productFilters.default },
  ...Object.values(ProductsSorts).map((id) => ({ id, title: strings.productFilters[id] })),
];
