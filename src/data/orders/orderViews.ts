import { createSlice } from "@reduxjs/toolkit";
import { asList, createThunk } from "@/core/requests/requests";
import { type Asked, figuresSource, nothingAsked, overtakeAll, takeLatest } from "../lists/takeLatest";
import { changesOrders } from "./orders";

/** A saved filter for the list of orders, with the number of matching orders. */
export interface OrderView {
  id: number;
  name: string;
  counter: number;
}

const [getOrderViews, getOrderViewsThunk] = createThunk<void, OrderView[]>(
  "index/orderViews",
  () => ({
    url: "~order_views.json",
  }),
  asList,
);

interface OrderViewsState extends Asked {
  views: OrderView[];
}

declare module "@/core/state" {
  interface RootState {
    orderViews: OrderViewsState;
  }
}

export const { reducer: orderViews } = createSlice({
  name: "orderViews",
  initialState: (): OrderViewsState => ({ ...nothingAsked(), views: [] }),
  reducers: {},
  extraReducers: (builder) => {
    takeLatest(builder, getOrderViewsThunk, (state, views) => {
      state.views = views;
    });
    builder.addMatcher(changesOrders, overtakeAll);
  },
});

export const orderViewsSource = figuresSource<void>(({ orderViews }) => orderViews, getOrderViews, getOrderViewsThunk);
