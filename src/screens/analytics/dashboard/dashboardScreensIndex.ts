export { DashboardDynamicScreen } from "./DashboardDynamicScreen";
export { DashboardFiltersScreen } from "./DashboardFiltersScreen";
export { DashboardScreen } from "./DashboardScreen";
