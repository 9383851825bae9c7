import { SortTypes } from "../lists/sortTypes";

export type DeficitProductsFilter = {
  sort_by: string;
  order: SortTypes;
};

export const deficitProductsDefaults: DeficitProductsFilter = {
  sort_by: "products_deficit_forecast",
  order: SortTypes.ASC,
};
