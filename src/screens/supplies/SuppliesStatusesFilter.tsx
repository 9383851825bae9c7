import { useAppDispatch, useTypeSelector } from "@/core/state";
import { FiltersNames, setFilter } from "@/data/filters/filters";
import { suppliesStatuses } from "@/data/filters/suppliesFilter";
import { TabBarTypesTitle } from "@/kit/sharedComponentsIndex";
import { ActionSheet } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

/** Names the supplies that the list shows; a press offers others. */
export function SuppliesStatusesFilter() {
  const dispatch = useAppDispatch();
  const filter = useTypeSelector(({ filters }) => filters.supplies);
  const [status] = filter.supply_statuses;

  const choose = (index: number) => {
    const key = suppliesStatuses[index]?.key;
    const filterObject = { ...filter, supply_statuses: key ? [key] : [] };
    dispatch(setFilter({ filtersName: FiltersNames.Supplies, filterObject }));
  };
  const offer = () => ActionSheet.show({ options: suppliesStatuses.map(({ title }) => title), callback: choose });

  const shown = suppliesStatuses.find(({ key }) => key === status);
  return <TabBarTypesTitle title={shown?.title ?? strings.supplies.statuses.all} onPress={offer} />;
}
