/*
 * Joins the list of deficit products to the shared searchable list. The hook supplies the list's
 * state, rows lead to the product, and the button above them leads to the filters. If nothing is
 * found, the empty state can reset the filter from here.
 */
import { type ScreenProps, visit } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { type DeficitProduct, deficitProductsList } from "@/data/analytics/deficitProducts";
import { FiltersNames, resetFilter } from "@/data/filters/filters";
import { hasFilters } from "@/data/lists/hasFilters";
import { SearchableList } from "@/kit/lists/SearchableList";
import { useSearchableList } from "@/kit/lists/useSearchableList";
import { FiltersRow } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";
import analyticsPicture from "../../../../assets/empty-list/analytics.png";
import { DeficitProductRow } from "./DeficitProductRow";

declare module "@/core/navigation" {
  interface Routes {
    DeficitProducts: undefined;
  }
}

/** Products whose stock will soon run out. */
export function DeficitProductsScreen({ navigation }: ScreenProps<"DeficitProducts">) {
  const dispatch = useAppDispatch();
  const list = useSearchableList(deficitProductsList);
  // Used twice: to mark the button for the filters, and to let the empty state tell a filtered
  // list from one that is really empty.
  const isFiltered = hasFilters(useTypeSelector(deficitProductsList.filter));

  // Rows are keyed by variant but open by product, so two variants of one product are separate
  // rows that lead to the same screen. That screen is in another stack, hence `visit` instead of
  // this screen's `navigation`.
  const open = ({ product_id, title }: DeficitProduct) =>
    visit("ProductsStack", { screen: "Product", params: { id: product_id, title } });

  return (
    <SearchableList
      list={list}
      renderItem={(product, press) => <DeficitProductRow item={product} onPress={press} />}
      keyExtractor={({ variant_id }) => String(variant_id)}
      onPress={open}
      filtersRow={
        <FiltersRow filtersClick={() => navigation.navigate("DeficitProductsFilters")} hasFilters={isFiltered} />
      }
      empty={{
        image: analyticsPicture,
        text: strings.deficitProducts.empty,
        secondaryText: "",
        hasFilters: isFiltered,
        // Resets the filter by its name alone, with no keys excluded.
        removeFilters: () => dispatch(resetFilter(FiltersNames.DeficitProducts)),
      }}
    />
  );
}
