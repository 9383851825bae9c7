import { useForm } from "react-hook-form";
import { View } from "react-native";
import { useHeaderParams } from "@/core/hooks/useHeaderParams";
import type { ScreenProps } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { type DialogsFilter, dialogsUnansweredSorts, dialogsUnreadedSorts } from "@/data/filters/dialogsFilter";
import { FiltersNames, resetFilter, setFilter } from "@/data/filters/filters";
import { FormSegmentButton } from "@/kit/formControlsIndex";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { BottomStickyButton, Card } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

declare module "@/core/navigation" {
  interface Routes {
    DialogsFilters: ResetParams;
  }
}

/** Narrows the chats to those that wait for someone. */
export function DialogsFiltersScreen({ navigation }: ScreenProps<"DialogsFilters">) {
  const dispatch = useAppDispatch();
  const filter = useTypeSelector((state) => state.filters.dialogs);
  const { control, handleSubmit } = useForm<DialogsFilter>({ defaultValues: filter });

  const apply = handleSubmit(({ unreaded, unanswered }) => {
    dispatch(setFilter({ filtersName: FiltersNames.Dialogs, filterObject: { ...filter, unreaded, unanswered } }));
    navigation.goBack();
  });
  const reset = () => {
    dispatch(resetFilter(FiltersNames.Dialogs));
    navigation.goBack();
  };
  useHeaderParams(navigation, { resetFunction: reset });

  return (
    <View style={{ flex: 1, paddingTop: 16 }}>
      <Card>
        <View style={{ gap: 16, paddingVertical: 16 }}>
          <FormSegmentButton name="unreaded" control={control} segments={dialogsUnreadedSorts} fullWidth />
          <FormSegmentButton name="unanswered" control={control} segments={dialogsUnansweredSorts} fullWidth />
        </View>
      </Card>
      <View style={{ flex: 1 }} />
      <BottomStickyButton buttonText={strings.buttons.apply} onPress={apply} />
    </View>
  );
}
