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
import { sortTypes } from "@/data/lists/sortTypes";
import { FormSegmentButton, FormSelect, FormSelectMultiple } from "@/kit/formControlsIndex";
import { FormScroll } from "@/kit/forms/FormScroll";
import { useFiltersForm } from "@/kit/forms/useFiltersForm";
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
  const channels = useTypeSelector(feedbackChannelsSelector);
  const { control, apply } = useFiltersForm(navigation, FiltersNames.Feedbacks, (end) =>
    trackEvent(`feedbacks_filter_${end}`),
  );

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
