export { DeficitProductsFiltersScreen } from "./DeficitProductsFiltersScreen";
export { DeficitProductsScreen } from "./DeficitProductsScreen";
