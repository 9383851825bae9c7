import { navigate } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { FiltersNames } from "@/data/filters/filters";
import { DATE_FILTERS_KEYS } from "@/data/filters/period";
import { hasFilters } from "@/data/lists/hasFilters";
import { RangeDateFiltersButton } from "@/kit/fields/RangeDateFiltersButton";
import { FiltersRow } from "@/kit/sharedComponentsIndex";

/** Used by the overview and the list of campaigns, which share one filter. */
export function AdvertsFiltersRow() {
  const filter = useTypeSelector(({ filters }) => filters.adverts);
  return (
    <FiltersRow
      filtersClick={() => navigate("AdvertsFilters")}
      hasFilters={hasFilters(filter, DATE_FILTERS_KEYS)}
      rightComponent={
        <RangeDateFiltersButton filtersName={FiltersNames.Adverts} analyticsEventName="adverts_change_period" />
      }
    />
  );
}
