import { useForm } from "react-hook-form";
import { View } from "react-native";
import { useHeaderParams } from "@/core/hooks/useHeaderParams";
import type { ScreenProps } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { feedbackChannelsSelector } from "@/data/dictionarySelectors";
import {
  type FeedbacksFilter,
  feedbackCommentTypes,
  feedbackRatingOptions,
  feedbacksSorts,
  getFeedbackSalesChannels,
} from "@/data/filters/feedbacksFilter";
import { FiltersNames, resetFilter, setFilter } from "@/data/filters/filters";
import { sortTypes } from "@/data/lists/sortTypes";
import { FormSegmentButton, FormSelect, FormSelectMultiple } from "@/kit/formControlsIndex";
import { FormScroll } from "@/kit/forms/FormScroll";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { BottomStickyButton, Card } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

declare module "@/core/navigation" {
  interface Routes {
    FeedbacksFilters: ResetParams;
  }
}

/** Narrows and sorts the list of reviews. */
export function FeedbacksFiltersScreen({ navigation }: ScreenProps<"FeedbacksFilters">) {
  const dispatch = useAppDispatch();
  const filter = useTypeSelector(({ filters }) => filters.feedbacks);
  const channels = useTypeSelector(feedbackChannelsSelector);
  const { control, handleSubmit } = useForm<FeedbacksFilter>({ defaultValues: filter });

  const apply = handleSubmit((filterObject) => {
    dispatch(setFilter({ filtersName: FiltersNames.Feedbacks, filterObject }));
    trackEvent("feedbacks_filter_accept");
    navigation.goBack();
  });
  const reset = () => {
    dispatch(resetFilter(FiltersNames.Feedbacks));
    trackEvent("feedbacks_filter_reset");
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
            label={strings.rate.estimate}
            options={feedbackRatingOptions}
          />
          <View style={{ paddingVertical: 16 }}>
            <FormSegmentButton name="comments" control={control} segments={feedbackCommentTypes} fullWidth />
          </View>
        </Card>
        <Card>
          <FormSelect name="sort_by" control={control} label={strings.sortFilters} options={feedbacksSorts} />
          <View style={{ paddingVertical: 16 }}>
            <FormSegmentButton name="order" control={control} segments={sortTypes} fullWidth />
          </View>
        </Card>
      </FormScroll>
      <BottomStickyButton buttonText={strings.buttons.apply} onPress={apply} />
    </View>
  );
}
