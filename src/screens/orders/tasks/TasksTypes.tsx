import { useAppDispatch, useTypeSelector } from "@/core/state";
import { FiltersNames, setFilter } from "@/data/filters/filters";
import { tasksTypes } from "@/data/filters/tasksFilter";
import { TabBarTypesTitle } from "@/kit/sharedComponentsIndex";
import { ActionSheet } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

/** Names the tasks that the list shows; a press offers others. */
export function TasksTypes() {
  const dispatch = useAppDispatch();
  const filter = useTypeSelector(({ filters }) => filters.tasks);

  const choose = (index: number) => {
    const type = tasksTypes[index];
    if (!type) return;
    const filterObject = { ...filter, type: type.label, params: { ...type.filterObject } };
    dispatch(setFilter({ filtersName: FiltersNames.Tasks, filterObject }));
  };

  const offer = () => ActionSheet.show({ options: tasksTypes.map(({ label }) => label), callback: choose });

  return <TabBarTypesTitle title={filter.type || strings.tasksFilters.allTasks} onPress={offer} />;
}
