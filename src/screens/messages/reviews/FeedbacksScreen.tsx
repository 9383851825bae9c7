/*
 * Shows the searchable list of reviews with a state picker and a link to the other filters above
 * it. The picker changes the stored filter that the overview may have set before opening this
 * list. Pressing a review with a comment opens its dialog, while one with stars alone only shows a
 * short message.
 */
import type { ScreenProps } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { feedbacksStates } from "@/data/filters/feedbacksFilter";
import { FiltersNames, resetFilter, setFilter } from "@/data/filters/filters";
import { hasFilters } from "@/data/lists/hasFilters";
import { type Feedback, feedbacksList } from "@/data/messages/feedbacks";
import { SearchableList } from "@/kit/lists/SearchableList";
import { useSearchableList } from "@/kit/lists/useSearchableList";
import { FiltersRow, OptionTitle } from "@/kit/sharedComponentsIndex";
import { Toast } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { FeedbackRow } from "./FeedbackRow";
import { noFeedbacks } from "./noFeedbacks";

declare module "@/core/navigation" {
  interface Routes {
    Feedbacks: undefined;
  }
}

/** The reviews from all marketplaces. */
export function FeedbacksScreen({ navigation }: ScreenProps<"Feedbacks">) {
  const dispatch = useAppDispatch();
  const list = useSearchableList(feedbacksList);
  // The state and the search text do not count as filters in the check below, so a list narrowed
  // to new reviews alone is not marked as filtered.
  const filter = useTypeSelector(feedbacksList.filter);
  // The filters row already shows the state.
  const isFiltered = hasFilters(filter, ["state", "search"]);

  // Only the id is passed on, and the dialog loads the review by it. A null or empty comment leads
  // to the toast instead.
  const open = ({ id, message_body }: Feedback) => {
    if (message_body) navigation.navigate("FeedbackDialog", { feedbackId: id });
    else Toast.showNormal(strings.feedback.list.withoutCommentWarn);
  };

  // The item type uses the same test by which a row draws its comment, so taller rows with text
  // and shorter ones without it are kept apart. A new state is laid over the current filter, which
  // keeps the channels, ratings and order.
  return (
    <SearchableList
      list={list}
      renderItem={(feedback, press) => <FeedbackRow item={feedback} onPress={press} />}
      onPress={open}
      getItemType={({ message_body }) => (message_body ? "comment" : "rating")}
      filtersRow={
        <FiltersRow
          filtersClick={() => navigation.navigate("FeedbacksFilters", {})}
          hasFilters={isFiltered}
          rightComponent={
            <OptionTitle
              name={strings.viewsFilter}
              options={feedbacksStates}
              value={filter.state}
              onChange={(state) =>
                dispatch(setFilter({ filtersName: FiltersNames.Feedbacks, filterObject: { ...filter, state } }))
              }
            />
          }
        />
      }
      empty={{
        ...noFeedbacks,
        hasFilters: isFiltered,
        removeFilters: () => dispatch(resetFilter(FiltersNames.Feedbacks)),
      }}
    />
  );
}
