import { useAppDispatch, useTypeSelector } from "@/core/state";
import { FiltersNames, setFilter } from "@/data/filters/filters";
import { suppliesStatuses } from "@/data/filters/suppliesFilter";
import { OptionTitle } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";

/** The menu of supply statuses in the filters row. */
export function SuppliesStatusesFilter() {
  const dispatch = useAppDispatch();
  const filter = useTypeSelector(({ filters }) => filters.supplies);

  return (
    <OptionTitle
      name={strings.statusFilters}
      options={suppliesStatuses}
      value={filter.supply_statuses[0]}
      onChange={(key) => {
        const filterObject = { ...filter, supply_statuses: key ? [key] : [] };
        dispatch(setFilter({ filtersName: FiltersNames.Supplies, filterObject }));
      }}
    />
  );
}
