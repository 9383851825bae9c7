import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { shallowEqual } from "react-redux";

export const TableSettingsNames = {
  AdvertsCampaigns: "advertsCampaigns",
  ProductAnalytics: "productAnalytics",
} as const;
export type TableSettingsNames = (typeof TableSettingsNames)[keyof typeof TableSettingsNames];

const allVisible = <Column extends string>(columns: Column[]) =>
  Object.fromEntries(columns.map((column) => [column, true])) as Record<Column, boolean>;

/** The order of the keys is the order of the columns. */
export const tableSettingsDefaults = {
  advertsCampaigns: {
    visibleFields: allVisible([
      "profit",
      "costs",
      "abc",
      "external_type",
      "turnover",
      "orders_count",
      "drr",
      "views",
      "clicks",
      "ctr",
      "cpc",
      "cpa",
    ]),
  },
  productAnalytics: {
    visibleFields: allVisible([
      "marginality",
      "costs",
      "cost_price",
      "tags",
      "fulfillment_strategies",
      "delivered_orders_total",
      "delivered_orders_count",
      "returned_orders_total",
      "returned_orders_count",
      "cancelled_orders_total",
      "cancelled_orders_count",
      "delivered_orders_average",
      "delivered_orders_percent",
      "margin",
      "delivery",
      "reverse_delivery",
      "fulfillment",
      "acquiring",
      "promotion",
      "commission",
      "penalties",
    ]),
  },
};

export type TableSettings = typeof tableSettingsDefaults;
export type VisibleFields<Table extends TableSettingsNames = TableSettingsNames> =
  TableSettings[Table]["visibleFields"];

declare module "@/core/state" {
  interface RootState {
    tableSettings: TableSettings;
  }
}

interface Change {
  tableSettingsName: TableSettingsNames;
  /** Must name all columns of the table. */
  tableSettingObject: { visibleFields: Record<string, boolean> };
}

const slice = createSlice({
  name: "tableSettings",
  initialState: tableSettingsDefaults,
  reducers: {
    setTableSetting: (state, { payload }: PayloadAction<Change>) => ({
      ...state,
      [payload.tableSettingsName]: payload.tableSettingObject,
    }),
    resetTableSettings: (state, { payload }: PayloadAction<TableSettingsNames>) => ({
      ...state,
      [payload]: tableSettingsDefaults[payload],
    }),
  },
});

export const { reducer: tableSettings } = slice;
export const { setTableSetting, resetTableSettings } = slice.actions;

/** Whether any column is hidden. The table is identified by its columns and their order. */
export function hasAnyVisibleFieldSettings(visibleFields: VisibleFields): boolean {
  const name = findTableSettingKeysByVisibleFieldsKeys(visibleFields);
  return name !== undefined && !shallowEqual(visibleFields, tableSettingsDefaults[name].visibleFields);
}

export function findTableSettingKeysByVisibleFieldsKeys(visibleFields: VisibleFields): TableSettingsNames | undefined {
  const columns = Object.keys(visibleFields).join();
  return Object.values(TableSettingsNames).find(
    (name) => Object.keys(tableSettingsDefaults[name].visibleFields).join() === columns,
  );
}
