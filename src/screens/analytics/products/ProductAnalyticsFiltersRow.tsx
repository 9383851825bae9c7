/*
 * Puts the button for the filter screen and the date range of product analytics in one row, which
 * the overview and the list share.
 */
import { navigate } from "@/core/navigation";
import { FiltersNames } from "@/data/filters/filters";
import { RangeDateFiltersButton } from "@/kit/fields/RangeDateFiltersButton";
import { FiltersRow } from "@/kit/sharedComponentsIndex";

/**
 * curPage travels on as a route param and decides which fields the filter screen offers;
 * hasFilters is worked out by the calling screen.
 */
interface Props {
  curPage: "overview" | "list";
  hasFilters: boolean;
}

export const ProductAnalyticsFiltersRow = ({ curPage, hasFilters }: Props) => (
  <FiltersRow
    filtersClick={() => navigate("ProductAnalyticsFilters", { curPage })}
    hasFilters={hasFilters}
    rightComponent={
      <RangeDateFiltersButton
        filtersName={FiltersNames.ProductAnalytics}
        analyticsEventName="product_analytics_change_period"
      />
    }
  />
);
