import type { ScreenProps } from "@/core/navigation";
import { FiltersNames } from "@/data/filters/filters";
import { tasksSorts } from "@/data/filters/tasksFilter";
import { FiltersForm, SortCard } from "@/kit/forms/FiltersForm";
import { useFiltersForm } from "@/kit/forms/useFiltersForm";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";

declare module "@/core/navigation" {
  interface Routes {
    TasksFilters: ResetParams;
  }
}

export function TasksFiltersScreen({ navigation }: ScreenProps<"TasksFilters">) {
  const { control, ...actions } = useFiltersForm(FiltersNames.Tasks);

  return (
    <FiltersForm navigation={navigation} control={control} {...actions}>
      <SortCard control={control} by="sort" order="sort_order" options={tasksSorts} />
    </FiltersForm>
  );
}
