/*
 * Shows a searchable list of products with their ratings, with a period picker and a link to the
 * other filters above it. Changing the period writes to the same stored filter that the list
 * definition reads. Pressing a product opens its web link outside the list.
 */
import type { ScreenProps } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { feedbacksProductsRatingsPeriods } from "@/data/filters/feedbacksProductsRatingFilter";
import { FiltersNames, resetFilter, setFilter } from "@/data/filters/filters";
import { hasFilters } from "@/data/lists/hasFilters";
import { productsRatingsList } from "@/data/messages/productsRatings";
import { SearchableList } from "@/kit/lists/SearchableList";
import { useSearchableList } from "@/kit/lists/useSearchableList";
import { FiltersRow, OptionTitle } from "@/kit/sharedComponentsIndex";
import { openUrl } from "@/platform/links";
import { strings } from "@/texts/strings";
import { FeedbackProductRatingRow } from "./FeedbackProductRatingRow";
import { noFeedbacks } from "./noFeedbacks";

declare module "@/core/navigation" {
  interface Routes {
    FeedbacksProductsRating: undefined;
  }
}

/**
 * Used for both setting and resetting, so the two cannot end up on different filters.
 */
const filtersName = FiltersNames.FeedbacksProductsRating;

/** The average ratings of the store's products on marketplaces. */
export function FeedbacksProductsRatingScreen({ navigation }: ScreenProps<"FeedbacksProductsRating">) {
  const dispatch = useAppDispatch();
  const list = useSearchableList(productsRatingsList);
  // The period and the search text are left out of the check below, so choosing only a period does
  // not mark the list as filtered.
  const filter = useTypeSelector(productsRatingsList.filter);
  // The filters row already shows the period.
  const isFiltered = hasFilters(filter, ["period", "search"]);

  // A null period means "all time", and the rows then hide their trend. Rows without a web link
  // are disabled, so the empty text given to openUrl only satisfies its type; a link that fails to
  // open is ignored. A new period is laid over the current filter, which keeps the chosen channels
  // and ratings.
  return (
    <SearchableList
      list={list}
      renderItem={(product, press) => (
        <FeedbackProductRatingRow item={product} onPress={press} visibleTrend={filter.period !== null} />
      )}
      onPress={({ external_link }) => openUrl(external_link ?? "").catch(() => undefined)}
      filtersRow={
        <FiltersRow
          filtersClick={() => navigation.navigate("FeedbacksProductsRatingFilters", {})}
          hasFilters={isFiltered}
          rightComponent={
            <OptionTitle
              name={strings.period}
              options={feedbacksProductsRatingsPeriods}
              value={filter.period}
              onChange={(period) => dispatch(setFilter({ filtersName, filterObject: { ...filter, period } }))}
            />
          }
        />
      }
      empty={{
        ...noFeedbacks,
        hasFilters: isFiltered,
        removeFilters: () => dispatch(resetFilter(filtersName)),
      }}
    />
  );
}
