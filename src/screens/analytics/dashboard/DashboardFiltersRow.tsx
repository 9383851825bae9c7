import { navigate } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { FiltersNames } from "@/data/filters/filters";
import { DATE_FILTERS_KEYS } from "@/data/filters/period";
import { hasFilters } from "@/data/lists/hasFilters";
import { RangeDateFiltersButton } from "@/kit/fields/RangeDateFiltersButton";
import { FiltersRow } from "@/kit/sharedComponentsIndex";

/** Used by the dashboard and its dynamics, which share one filter. */
export function DashboardFiltersRow() {
  const filter = useTypeSelector(({ filters }) => filters.dashboard);
  return (
    <FiltersRow
      filtersClick={() => navigate("DashboardFilters")}
      hasFilters={hasFilters(filter, DATE_FILTERS_KEYS)}
      rightComponent={
        <RangeDateFiltersButton filtersName={FiltersNames.Dashboard} analyticsEventName="dashboard_change_period" />
      }
    />
  );
}
