import { strings } from "@/texts/strings";

const { productFilters, ascSort, descSort } = strings;

/** The sortings of a collection's products. For age, price and discount the server's ids are in reverse order. */
export const ORDER_BY_SORT_TYPES = [
  { id: 1, type: "title", title: `${productFilters.title} - ${ascSort}` },
  { id: 2, type: "descending_title", title: `${productFilters.title} - ${descSort}` },
  { id: 4, type: "age", title: `${productFilters.age} - ${ascSort}` },
  { id: 3, type: "descending_age", title: `${productFilters.age} - ${descSort}` },
  { id: 6, type: "price", title: `${productFilters.price} - ${ascSort}` },
  { id: 5, type: "descending_price", title: `${productFilters.price} - ${descSort}` },
  { id: 7, type: "manual", title: productFilters.manual },
  { id: 9, type: "discount", title: `${productFilters.discount} - ${ascSort}` },
  { id: 8, type: "descending_discount", title: `${productFilters.discount} - ${descSort}` },
  { id: 10, type: "sort_weight", title: `${productFilters.sort_weight} - ${ascSort}` },
  { id: 11, type: "descending_sort_weight", title: `${productFilters.sort_weight} - ${descSort}` },
  { id: 12, type: "popularity", title: `${productFilters.popularity} - ${ascSort}` },
  { id: 13, type: "descending_popularity", title: `${productFilters.popularity} - ${descSort}` },
];

export const getCollectionSort = (id?: number) => ORDER_BY_SORT_TYPES.find((sort) => sort.id === id);

/** Sorting by hand: only here can products be moved one by one. */
export const MANUAL_SORT = 7;
