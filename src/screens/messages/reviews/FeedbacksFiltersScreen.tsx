/*
 * Lets the user choose the channels, ratings, comment type and order for the list of reviews. The
 * fields share one form control, and the form works on the filter named Feedbacks, which the list
 * and the overview also set. Applying and resetting are wrapped here only to record an event after
 * each.
 */
import { View } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { feedbackChannelsSelector } from "@/data/dictionarySelectors";
import {
  feedbackCommentTypes,
  feedbackRatingOptions,
  feedbacksSorts,
  getFeedbackSalesChannels,
} from "@/data/filters/feedbacksFilter";
import { FiltersNames } from "@/data/filters/filters";
import { FormSegmentButton, FormSelectMultiple } from "@/kit/formControlsIndex";
import { FiltersForm, SortCard } from "@/kit/forms/FiltersForm";
import { FormChannelSelect } from "@/kit/forms/FormChannelSelect";
import { useFiltersForm } from "@/kit/forms/useFiltersForm";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { Card } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

declare module "@/core/navigation" {
  interface Routes {
    FeedbacksFilters: ResetParams;
  }
}

/** The filters and the order of the list of reviews. */
export function FeedbacksFiltersScreen({ navigation }: ScreenProps<"FeedbacksFilters">) {
  // The channels from the store become the options of the channel field, so the choice follows the
  // channels known there.
  const channels = useTypeSelector(feedbackChannelsSelector);
  const { control, apply, reset } = useFiltersForm(FiltersNames.Feedbacks);

  // The event for applying is sent only after apply has resolved; if it rejects, no event is sent
  // and the form receives the rejection. The sort card edits two fields together, sort_by for the
  // criterion and order for the direction.
  return (
    <FiltersForm
      navigation={navigation}
      control={control}
      apply={() => apply().then(() => trackEvent("feedbacks_filter_accept"))}
      reset={() => {
        reset();
        trackEvent("feedbacks_filter_reset");
      }}
    >
      <Card>
        <FormChannelSelect control={control} options={getFeedbackSalesChannels(channels)} />
        <FormSelectMultiple
          name="rating"
          control={control}
          label={strings.rate.estimate}
          options={feedbackRatingOptions}
        />
        <View style={{ paddingVertical: 16 }}>
          <FormSegmentButton
            name="comments"
            control={control}
            label={strings.comment}
            segments={feedbackCommentTypes}
            fullWidth
          />
        </View>
      </Card>
      <SortCard control={control} by="sort_by" order="order" options={feedbacksSorts} />
    </FiltersForm>
  );
}
