import { isAnyOf } from "@reduxjs/toolkit";
import { deleteProductThunk } from "../catalogue/products";
import { deleteVariantThunk, updateVariantThunk } from "../catalogue/variants";
import { createOrderThunk, deleteOrderThunk, restoreOrdersThunk, updateOrderThunk } from "../orders/orders";

/** Tells the changes made here that sales figures and forecasts follow from. */
export const changesSales = isAnyOf(
  ...[createOrderThunk, updateOrderThunk, deleteOrderThunk, restoreOrdersThunk].map(({ fulfilled }) => fulfilled),
  ...[updateVariantThunk, deleteVariantThunk, deleteProductThunk].map(({ fulfilled }) => fulfilled),
);
