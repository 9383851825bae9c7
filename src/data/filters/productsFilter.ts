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

/** In stock or not. */
type Availability = "t" | "f";

export type ProductsFilter = {
  /** The server takes a list, though only one value is ever chosen. */
  a: Availability[] | null;
  /** Null keeps the order that the category sets. */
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
