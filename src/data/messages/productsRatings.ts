import { createSlice } from "@reduxjs/toolkit";
import type { Query } from "@/core/query";
import { createThunk } from "@/core/requests";
import { checkAuthorizationFailure, logout } from "@/core/session";
import type { RootState } from "@/core/state";
import { createSide } from "../lists/pagedList";

/** What buyers on a marketplace give a product on average. */
export interface ProductRating {
  id: number;
  title: string;
  image?: string | null;
  rating: { current: number | string };
  /** The change over the chosen period. */
  dynamic?: string | null;
  feedbacks_count: number;
  sales_channel_id: number;
  /** The product's page on the marketplace. */
  external_link?: string | null;
}

/** A page of ratings: found by a text `search`, or chosen by the ratings filter. */
export const [getProductsRatings, getProductsRatingsThunk] = createThunk<
  Query & { page: number; search?: string | null },
  { products: ProductRating[] }
>("feedbacks/getProductRatings", (query) => ({ url: "~mobile/feedbacks/products_ratings.json", params: query }));

const side = createSide<ProductRating>();
const browsed = side({ records: "productsRatings", nextPage: "nextPage" });
const found = side({ records: "searchProductsRatings", nextPage: "searchNextPage", query: "search" });

type ProductsRatingsState = typeof browsed.state & typeof found.state;

declare module "@/core/state" {
  interface RootState {
    productsRatings: ProductsRatingsState;
  }
}

const initialState = (): ProductsRatingsState => ({ ...browsed.initialState(), ...found.initialState() });

const slice = createSlice({
  name: "productsRatings",
  initialState,
  reducers: {
    resetProductsRatings: (state) => browsed.reset(state),
    resetSearchProductsRatings: (state) => found.reset(state),
  },
  extraReducers: (builder) => {
    builder
      .addCase(getProductsRatingsThunk.pending, (state, { meta: { arg } }) =>
        (arg.search ? found : browsed).ask(state, arg),
      )
      .addCase(getProductsRatingsThunk.fulfilled, (state, { payload: { products }, meta: { arg } }) => {
        if (arg.search) found.take(state, arg, products, arg.search);
        else browsed.take(state, arg, products);
      })
      .addCase(logout, initialState)
      .addCase(checkAuthorizationFailure, initialState);
  },
});

export const { reducer: productsRatings } = slice;
export const { resetProductsRatings, resetSearchProductsRatings } = slice.actions;

export const productsRatingsSelectors = browsed.adapter.getSelectors(
  (state: RootState) => state.productsRatings.productsRatings,
);
export const searchProductsRatingsSelectors = found.adapter.getSelectors(
  (state: RootState) => state.productsRatings.searchProductsRatings,
);
