import { createSlice } from "@reduxjs/toolkit";
import type { Query } from "@/core/requests/query";
import { asList, createThunk } from "@/core/requests/requests";
import { createRecords, type RecordsState } from "../lists/records";

/** A product's average rating on a marketplace. */
export interface ProductRating {
  id: number;
  title: string;
  image?: string | null;
  rating: { current: number | string };
  /** The change of the rating during the chosen period. */
  dynamic?: string | null;
  feedbacks_count: number;
  sales_channel_id: number;
  /** The product's page on the marketplace. */
  external_link?: string | null;
}

/** A page of ratings that match the text `search` or the ratings filter. */
export const [getProductsRatings, getProductsRatingsThunk] = createThunk<
  Query & { page: number; search?: string | null },
  ProductRating[],
  { products: ProductRating[] }
>(
  "feedbacks/getProductRatings",
  (query) => ({ url: "~mobile/feedbacks/products_ratings.json", params: query }),
  ({ products }) => asList(products),
);

declare module "@/core/state" {
  interface RootState {
    productsRatings: RecordsState<ProductRating>;
  }
}

const records = createRecords<ProductRating>("productsRatings", (state) => state.productsRatings, { apart: true });

export const { reducer: productsRatings } = createSlice({
  name: "productsRatings",
  initialState: records.initialState,
  reducers: {},
  extraReducers: (builder) => records.follow(builder, { pages: getProductsRatingsThunk }),
});

export const productsRatingsList = records.searchable({
  filter: ({ filters }) => filters.feedbacksProductsRating,
  load: (page, filter) => getProductsRatings({ page, ...filter }),
  find: (page, search) => getProductsRatings({ page, search }),
});
