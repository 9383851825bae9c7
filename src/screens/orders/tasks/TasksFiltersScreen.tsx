import { View } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { FiltersNames } from "@/data/filters/filters";
import { tasksSorts } from "@/data/filters/tasksFilter";
import { sortTypes } from "@/data/lists/sortTypes";
import { FormSegmentButton, FormSelect } from "@/kit/formControlsIndex";
import { FormScroll } from "@/kit/forms/FormScroll";
import { useFiltersForm } from "@/kit/forms/useFiltersForm";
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
  const { control, apply } = useFiltersForm(navigation, FiltersNames.Tasks);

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
