/** What analytics screens draw their dynamics with. */
export { RangeDateFiltersButton } from "../fields/RangeDateFiltersButton";
export { EmptyBlock } from "./EmptyBlock";
export { LineChart } from "./LineChart";
export { LineChartCard } from "./LineChartCard";
export { RoundedLabel } from "./RoundedLabel";
