/*
 * Lets the user limit the products' ratings by channel and by rating, and choose the direction of
 * the order. The fields share one form control, bound to the filter that the ratings screen reads
 * and resets. The choices take effect through the actions of the form hook, which go to the form
 * unchanged.
 */
import { View } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { feedbackChannelsSelector } from "@/data/dictionarySelectors";
import { getFeedbackSalesChannels } from "@/data/filters/feedbacksFilter";
import { feedbackProductRatingOptions } from "@/data/filters/feedbacksProductsRatingFilter";
import { FiltersNames } from "@/data/filters/filters";
import { sortTypes } from "@/data/lists/sortTypes";
import { FormSegmentButton, FormSelectMultiple } from "@/kit/formControlsIndex";
import { FiltersForm } from "@/kit/forms/FiltersForm";
import { FormChannelSelect } from "@/kit/forms/FormChannelSelect";
import { useFiltersForm } from "@/kit/forms/useFiltersForm";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { Card, CustomText } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

declare module "@/core/navigation" {
  interface Routes {
    /**
     * The ratings screen opens this one with an empty object, so the parameters may be left out
     * but the object itself is passed.
     */
    FeedbacksProductsRatingFilters: ResetParams;
  }
}

/** The filters and the order of the products' ratings. */
export function FeedbacksProductsRatingFiltersScreen({ navigation }: ScreenProps<"FeedbacksProductsRatingFilters">) {
  const channels = useTypeSelector(feedbackChannelsSelector);
  // Whatever the hook returns besides the control is spread into the form, so its names must match
  // the form's properties.
  const { control, ...actions } = useFiltersForm(FiltersNames.FeedbacksProductsRating);

  // Only the direction can be chosen, because the order always concerns the rating. The segment
  // button therefore edits just the order field, and there is no choice of a criterion as there is
  // for the reviews.
  return (
    <FiltersForm navigation={navigation} control={control} {...actions}>
      <Card>
        <FormChannelSelect control={control} options={getFeedbackSalesChannels(channels)} />
        <FormSelectMultiple
          name="rating"
          control={control}
          label={strings.feedback.rating}
          options={feedbackProductRatingOptions}
        />
      </Card>
      <Card>
        <View style={{ gap: 12, paddingVertical: 8 }}>
          <CustomText>{strings.feedback.productRating.sortByRating}</CustomText>
          <FormSegmentButton
            name="order"
            control={control}
            label={strings.feedback.productRating.sortByRating}
            segments={sortTypes}
            fullWidth
          />
        </View>
      </Card>
    </FiltersForm>
  );
}
