import { isAnyOf } from "@reduxjs/toolkit";
import { deleteProductThunk } from "../catalogue/products";
import { deleteVariantThunk, updateVariantThunk } from "../catalogue/variants";
import { changesOrders } from "../orders/orders";

/** Tells the changes made here that sales figures and forecasts follow from. */
export const changesSales = isAnyOf(
  changesOrders,
  ...[updateVariantThunk, deleteVariantThunk, deleteProductThunk].map(({ fulfilled }) => fulfilled),
);
