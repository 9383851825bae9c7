import { useAppDispatch, useTypeSelector } from "@/core/state";
import { FiltersNames, setFilter } from "@/data/filters/filters";
import { tasksTypes } from "@/data/filters/tasksFilter";
import { OptionTitle } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";

/** The menu of task types in the filters row, such as "Unfinished". */
export function TasksTypes() {
  const dispatch = useAppDispatch();
  const filter = useTypeSelector(({ filters }) => filters.tasks);

  return (
    <OptionTitle
      name={strings.viewsFilter}
      options={tasksTypes.map(({ label }) => ({ key: label, title: label }))}
      value={filter.type || strings.tasksFilters.allTasks}
      onChange={(type) => {
        const params = { ...tasksTypes.find(({ label }) => label === type)?.filterObject };
        dispatch(setFilter({ filtersName: FiltersNames.Tasks, filterObject: { ...filter, type, params } }));
      }}
    />
  );
}
