import { useForm } from "react-hook-form";
import { View } from "react-native";
import { useHeaderParams } from "@/core/hooks/useHeaderParams";
import type { ScreenProps } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { FiltersNames, resetFilter, setFilter } from "@/data/filters/filters";
import { type TasksFilter, tasksSorts } from "@/data/filters/tasksFilter";
import { sortTypes } from "@/data/lists/sortTypes";
import { FormSegmentButton, FormSelect } from "@/kit/formControlsIndex";
import { FormScroll } from "@/kit/forms/FormScroll";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { BottomStickyButton, Card } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

declare module "@/core/navigation" {
  interface Routes {
    TasksFilters: ResetParams;
  }
}

/** Sorts the list of tasks. */
export function TasksFiltersScreen({ navigation }: ScreenProps<"TasksFilters">) {
  const dispatch = useAppDispatch();
  const filter = useTypeSelector(({ filters }) => filters.tasks);
  const { control, handleSubmit } = useForm<TasksFilter>({ defaultValues: filter });

  const apply = handleSubmit((filterObject) => {
    dispatch(setFilter({ filtersName: FiltersNames.Tasks, filterObject }));
    navigation.goBack();
  });
  const reset = () => {
    dispatch(resetFilter(FiltersNames.Tasks));
    navigation.goBack();
  };
  useHeaderParams(navigation, { resetFunction: reset });

  return (
    <View style={{ flex: 1 }}>
      <FormScroll control={control} contentContainerStyle={{ paddingTop: 16 }}>
        <Card>
          <FormSelect name="sort" control={control} label={strings.sortFilters} options={tasksSorts} />
          <View style={{ paddingVertical: 16 }}>
            <FormSegmentButton name="sort_order" control={control} segments={sortTypes} fullWidth />
          </View>
        </Card>
      </FormScroll>
      <BottomStickyButton buttonText={strings.buttons.apply} onPress={apply} />
    </View>
  );
}
