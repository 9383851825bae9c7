/*
 * Lays out the form for the chats filter with two segmented choices. The form's state comes from a
 * shared hook that is told which filter to edit, and the surrounding form component receives the
 * remaining actions of that hook.
 */
import { View } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { dialogsUnansweredSorts, dialogsUnreadedSorts } from "@/data/filters/dialogsFilter";
import { FiltersNames } from "@/data/filters/filters";
import { FormSegmentButton } from "@/kit/formControlsIndex";
import { FiltersForm } from "@/kit/forms/FiltersForm";
import { useFiltersForm } from "@/kit/forms/useFiltersForm";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { Card } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

/**
 * Adds the route to the app's typed navigation, with the parameters that the reset button in the
 * header works with.
 */
declare module "@/core/navigation" {
  interface Routes {
    DialogsFilters: ResetParams;
  }
}

/** Filters the chats: unread, unanswered. */
export function DialogsFiltersScreen({ navigation }: ScreenProps<"DialogsFilters">) {
  // The same control goes to the form and to both choices, so they edit one set of values.
  const { control, ...actions } = useFiltersForm(FiltersNames.Dialogs);

  // Each name is the key of a value in the filter and must match it exactly, including the
  // spelling of "unreaded".
  return (
    <FiltersForm navigation={navigation} control={control} {...actions}>
      <Card>
        <View style={{ gap: 16, paddingVertical: 16 }}>
          <FormSegmentButton
            name="unreaded"
            control={control}
            label={strings.dialogFilters.unread}
            segments={dialogsUnreadedSorts}
            fullWidth
          />
          <FormSegmentButton
            name="unanswered"
            control={control}
            label={strings.dialogFilters.unanswered}
            segments={dialogsUnansweredSorts}
            fullWidth
          />
        </View>
      </Card>
    </FiltersForm>
  );
}
