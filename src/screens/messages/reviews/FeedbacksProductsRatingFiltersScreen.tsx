import { useForm } from "react-hook-form";
import { View } from "react-native";
import { useHeaderParams } from "@/core/hooks/useHeaderParams";
import type { ScreenProps } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { feedbackChannelsSelector } from "@/data/dictionarySelectors";
import { getFeedbackSalesChannels } from "@/data/filters/feedbacksFilter";
import {
  type FeedbacksProductsRatingFilter,
  feedbackProductRatingOptions,
} from "@/data/filters/feedbacksProductsRatingFilter";
import { FiltersNames, resetFilter, setFilter } from "@/data/filters/filters";
import { sortTypes } from "@/data/lists/sortTypes";
import { FormSegmentButton, FormSelect, FormSelectMultiple } from "@/kit/formControlsIndex";
import { FormScroll } from "@/kit/forms/FormScroll";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { BottomStickyButton, Card, CustomText } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

declare module "@/core/navigation" {
  interface Routes {
    FeedbacksProductsRatingFilters: ResetParams;
  }
}

/** Narrows and sorts the ratings of products. */
export function FeedbacksProductsRatingFiltersScreen({ navigation }: ScreenProps<"FeedbacksProductsRatingFilters">) {
  const dispatch = useAppDispatch();
  const filter = useTypeSelector(({ filters }) => filters.feedbacksProductsRating);
  const channels = useTypeSelector(feedbackChannelsSelector);
  const { control, handleSubmit } = useForm<FeedbacksProductsRatingFilter>({ defaultValues: filter });

  const apply = handleSubmit((filterObject) => {
    dispatch(setFilter({ filtersName: FiltersNames.FeedbacksProductsRating, filterObject }));
    navigation.goBack();
  });
  const reset = () => {
    dispatch(resetFilter(FiltersNames.FeedbacksProductsRating));
    navigation.goBack();
  };
  useHeaderParams(navigation, { resetFunction: reset });

  return (
    <View style={{ flex: 1 }}>
      <FormScroll control={control} contentContainerStyle={{ paddingTop: 16 }}>
        <Card>
          <FormSelect
            name="sales_channel_id"
            control={control}
            // The first letter is a Cyrillic one.
            label={strings.salesChannels.сhannel}
            options={getFeedbackSalesChannels(channels)}
          />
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
            <FormSegmentButton name="order" control={control} segments={sortTypes} fullWidth />
          </View>
        </Card>
      </FormScroll>
      <BottomStickyButton buttonText={strings.buttons.apply} onPress={apply} />
    </View>
  );
}
