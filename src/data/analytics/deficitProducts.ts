import { createSlice } from "@reduxjs/toolkit";
import type { SalesChannel } from "@/core/dictionaries";
import type { Query } from "@/core/requests/query";
import { asList, createThunk } from "@/core/requests/requests";
import type { Product, Variant } from "../catalogue/product";
import { createRecords, type RecordsState } from "../lists/records";
import type { Decimal } from "../orders/order";
import { changesSales } from "./changesSales";

/** A variant whose stock will soon run out. */
export interface DeficitProduct {
  variant_id: Variant["id"];
  product_id: Product["id"];
  title: string;
  image?: string | null;
  sales_channel_ids: SalesChannel["id"][];
  /** Stock in the marketplace's warehouse. */
  fbo_quantity: Decimal | null;
  /** Stock in the seller's own warehouse. */
  quantity: Decimal | null;
  /** Pieces sold in the last 30 days. */
  sales_count: Decimal;
  /** The number of days that the stock will last. Null or 0: it has run out. */
  products_deficit_forecast: Decimal | null;
}

/** A page of the sorted list, or of the search for `q`. */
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
    // Any row may be out of date now. The page with the changed variant is reloaded first.
    builder.addMatcher(changesSales, ({ lists }, { meta: { arg } }) => {
      const changedId = typeof arg === "object" && "variantId" in arg ? arg.variantId : undefined;
      for (const pages of Object.values(lists)) {
        const doubted = pages?.ids.find((id) => id === changedId) ?? pages?.ids[0];
        if (pages && doubted) pages.doubted = [doubted];
      }
    });
  },
});

export const deficitProductsList = records.searchable({
  filter: ({ filters }) => filters.deficitProducts,
  load: (page, filter) => getDeficitProducts({ page, ...filter }),
  find: (page, q) => getDeficitProducts({ page, q }),
});
