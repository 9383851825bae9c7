import { useForm } from "react-hook-form";
import type { ScreenProps } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import type { DeficitProductsFilter } from "@/data/filters/deficitProductsFilter";
import { FiltersNames, resetFilter, setFilter } from "@/data/filters/filters";
import { FiltersForm, SortCard } from "@/kit/forms/FiltersForm";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { strings } from "@/texts/strings";

declare module "@/core/navigation" {
  interface Routes {
    DeficitProductsFilters: ResetParams;
  }
}

/** Sorts the products in deficit. */
export function DeficitProductsFiltersScreen({ navigation }: ScreenProps<"DeficitProductsFilters">) {
  const dispatch = useAppDispatch();
  const stored = useTypeSelector(({ filters }) => filters.deficitProducts);
  const { control, handleSubmit } = useForm<DeficitProductsFilter>({ defaultValues: stored });

  const apply = handleSubmit((filterObject) => {
    dispatch(setFilter({ filtersName: FiltersNames.DeficitProducts, filterObject }));
    trackEvent("analytics_deficit_filter_accept");
  });

  return (
    <FiltersForm
      navigation={navigation}
      control={control}
      apply={apply}
      reset={() => dispatch(resetFilter(FiltersNames.DeficitProducts))}
    >
      <SortCard control={control} by="sort_by" order="order" options={sorts} />
    </FiltersForm>
  );
}

const sorts = Object.entries(strings.deficitProducts.sorting).map(([id, title]) => ({ id, title }));
