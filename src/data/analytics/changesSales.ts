import { isAnyOf } from "@reduxjs/toolkit";
import { deleteProductThunk } from "../catalogue/products";
import { deleteVariantThunk, updateVariantThunk } from "../catalogue/variants";
import { changesOrders } from "../orders/orders";

/** Matches all changes made in the app after which sales figures and forecasts are out of date. */
export const changesSales = isAnyOf(
  changesOrders,
  ...[updateVariantThunk, deleteVariantThunk, deleteProductThunk].map(({ fulfilled }) => fulfilled),
);
