import { createSlice } from "@reduxjs/toolkit";
import type { SalesChannel } from "@/core/dictionaries";
import type { Query } from "@/core/query";
import { createThunk } from "@/core/requests";
import { checkAuthorizationFailure, logout } from "@/core/session";
import type { RootState } from "@/core/state";
import type { Product, Variant } from "../catalogue/product";
import { createSide } from "../lists/pagedList";

/** A variant that will soon be sold out. */
export interface DeficitProduct {
  variant_id: Variant["id"];
  product_id: Product["id"];
  title: string;
  image?: string | null;
  sales_channel_ids: SalesChannel["id"][];
  /** In the marketplace's warehouse. */
  fbo_quantity: number | null;
  /** In the seller's own. */
  quantity: number | null;
  /** Pieces sold in the last 30 days. */
  sales_count: number;
  /** For how many days the stock lasts; none is left when it is empty or 0. */
  products_deficit_forecast: number | null;
}

/** A page of variants: found by a text `q`, or in the order of the deficit filter. */
export const [getDeficitProducts, getDeficitProductsThunk] = createThunk<
  Query & { page: number; q?: string | null },
  DeficitProduct[]
>("index/deficitProducts", (query) => ({ url: "~mobile/analytics/deficit_products.json", params: query }));

const side = createSide({ selectId: (row: DeficitProduct) => row.variant_id });
const browsed = side({ records: "deficitProducts", nextPage: "nextPage", lastPage: "lastPage" });
const found = side({
  records: "searchDeficitProducts",
  nextPage: "searchNextPage",
  lastPage: "lastPageSearch",
  query: "currentQuery",
});

type DeficitProductsState = typeof browsed.state & typeof found.state;

declare module "@/core/state" {
  interface RootState {
    deficitProducts: DeficitProductsState;
  }
}

const initialState = (): DeficitProductsState => ({ ...browsed.initialState(), ...found.initialState() });

const slice = createSlice({
  name: "deficitProducts",
  initialState,
  reducers: {
    resetDeficitProducts: (state) => browsed.reset(state),
    resetSearchDeficitProducts: (state) => found.reset(state),
  },
  extraReducers: (builder) => {
    builder
      .addCase(getDeficitProductsThunk.pending, (state, { meta: { arg } }) => (arg.q ? found : browsed).ask(state, arg))
      .addCase(getDeficitProductsThunk.fulfilled, (state, { payload, meta: { arg } }) => {
        if (arg.q) found.take(state, arg, payload, arg.q);
        else browsed.take(state, arg, payload);
      })
      .addCase(logout, initialState)
      .addCase(checkAuthorizationFailure, initialState);
  },
});

export const { reducer: deficitProducts } = slice;
export const { resetDeficitProducts, resetSearchDeficitProducts } = slice.actions;

export const deficitProductsSelectors = browsed.adapter.getSelectors(
  (state: RootState) => state.deficitProducts.deficitProducts,
);
export const searchDeficitProductsSelectors = found.adapter.getSelectors(
  (state: RootState) => state.deficitProducts.searchDeficitProducts,
);
