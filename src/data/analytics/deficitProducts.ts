import { createSlice } from "@reduxjs/toolkit";
import type { SalesChannel } from "@/core/dictionaries";
import type { Query } from "@/core/requests/query";
import { asList, createThunk } from "@/core/requests/requests";
import type { Product, Variant } from "../catalogue/product";
import { createRecords, type RecordsState } from "../lists/records";
import { changesSales } from "./changesSales";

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
>("index/deficitProducts", (query) => ({ url: "~mobile/analytics/deficit_products.json", params: query }), asList);

declare module "@/core/state" {
  interface RootState {
    deficitProducts: RecordsState<DeficitProduct>;
  }
}

const records = createRecords("deficitProducts", (state) => state.deficitProducts, {
  selectId: (row: DeficitProduct) => row.variant_id,
});

export const { reducer: deficitProducts } = createSlice({
  name: "deficitProducts",
  initialState: records.initialState,
  reducers: {},
  extraReducers: (builder) => {
    records.follow(builder, { pages: getDeficitProductsThunk });
    // Any row may have changed. Who looks at the list again first of all sees what became of the own one.
    builder.addMatcher(changesSales, ({ lists }, { meta: { arg } }) => {
      const changedId = typeof arg === "object" && "variantId" in arg ? arg.variantId : undefined;
      for (const pages of Object.values(lists)) {
        if (pages) pages.doubted = pages.ids.find((id) => id === changedId) ?? pages.ids[0];
      }
    });
  },
});

export const deficitProductsList = records.searchable({
  filter: ({ filters }) => filters.deficitProducts,
  load: (page, filter) => getDeficitProducts({ page, ...filter }),
  find: (page, q) => getDeficitProducts({ page, q }),
});
