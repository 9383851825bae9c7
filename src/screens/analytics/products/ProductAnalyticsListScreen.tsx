/*
 * Shows the products of the analytics as a searchable list with a totals row on top. Rows and
 * totals are two separate loads: useSearchableList fetches the products, useFigures the totals for
 * the filter in the store, and a refresh has to start both. Because the filter lives in the store,
 * a change made on the filter screen or by an attention zone reaches this screen without params.
 */
import { useState } from "react";
import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { type ProductInAnalytics, productsInAnalyticsList, productTotals } from "@/data/analytics/productAnalytics";
import { FiltersNames, resetFilter } from "@/data/filters/filters";
import { DATE_FILTERS_KEYS } from "@/data/filters/period";
import { hasFilters } from "@/data/lists/hasFilters";
import { useFigures } from "@/kit/figures/useFigures";
import { LoadFailure } from "@/kit/lists/LoadFailure";
import { SearchableList } from "@/kit/lists/SearchableList";
import { useSearchableList } from "@/kit/lists/useSearchableList";
import { Toast } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import analyticsPicture from "../../../../assets/empty-list/analytics.png";
import searchPicture from "../../../../assets/empty-list/empty_search.png";
import { ProductAnalyticsFiltersRow } from "./ProductAnalyticsFiltersRow";
import { ProductInAnalyticsRow } from "./ProductInAnalyticsRow";
import { ProductInAnalyticsTotalRow } from "./ProductInAnalyticsTotalRow";

declare module "@/core/navigation" {
  interface Routes {
    ProductAnalyticsList: { searchMode?: boolean };
  }
}

const texts = strings.productAnalytics.emptyList;

/** The list of products with their figures, below the totals. */
export function ProductAnalyticsListScreen({ navigation }: ScreenProps<"ProductAnalyticsList">) {
  const dispatch = useAppDispatch();
  const filter = useTypeSelector(productsInAnalyticsList.filter);
  // Used twice: it marks the filter button, and it tells the empty list whether filters are set.
  const isFiltered = hasFilters(filter, DATE_FILTERS_KEYS);
  const list = useSearchableList(productsInAnalyticsList);
  const { browsed, searchMode } = list;
  const totals = useFigures(productTotals, filter);
  // useFigures reports how the load stands; the totals themselves are read from the store.
  const data = useTypeSelector((state) => state.productAnalytics.productTotals);
  // Kept here and not in the totals row, which is unmounted during a search or while a failure
  // takes its place. The row comes back as the user left it.
  const [isExpanded, setExpanded] = useState(false);

  // Copies the search mode into the route params, where the menu button in the header reads it.
  useHeaderParams(navigation, { searchMode });

  // Takes the place of the list's own refresh below, which covers the rows alone. Without it the
  // totals could stay behind the products under them.
  const refresh = () => {
    browsed.refresh();
    totals.refresh();
  };
  const open = ({ product_id, title }: ProductInAnalytics) => {
    // A product in the analytics may have no product_id. There is no product screen to open for it
    // then, so the user gets a message.
    if (product_id) {
      navigation.navigate("ProductAnalyticsStack", { screen: "Product", params: { id: product_id, title } });
    } else {
      Toast.showError(strings.supplies.notInTarvelo);
    }
  };

  // The failure is shown only while the totals are not current, and its retry reloads just the
  // totals, not the rows.
  const totalsRow =
    totals.failure && !totals.isCurrent ? (
      <LoadFailure failure={totals.failure} repeat={totals.refresh} />
    ) : (
      <ProductInAnalyticsTotalRow
        data={data}
        isCurrent={totals.isCurrent}
        expanded={isExpanded}
        onChange={setExpanded}
      />
    );

  // The totals are left out during a search and when there are no rows. Rows are keyed by
  // product_group_id, since product_id can be missing.
  return (
    <SearchableList
      list={{ ...list, browsed: { ...browsed, refresh } }}
      renderItem={(product, press) => <ProductInAnalyticsRow item={product} onPress={press} />}
      keyExtractor={({ product_group_id }) => String(product_group_id)}
      onPress={open}
      header={!searchMode && browsed.rows.length > 0 ? totalsRow : null}
      filtersRow={<ProductAnalyticsFiltersRow curPage="list" hasFilters={isFiltered} />}
      emptyFound={{ image: searchPicture, text: texts.searchText, secondaryText: texts.secondaryText }}
      empty={{
        image: analyticsPicture,
        text: texts.text,
        secondaryText: texts.secondaryText,
        hasFilters: isFiltered,
        // Passes the name alone, with no excluded keys, unlike the reset on the filter screen.
        removeFilters: () => dispatch(resetFilter(FiltersNames.ProductAnalytics)),
      }}
    />
  );
}
