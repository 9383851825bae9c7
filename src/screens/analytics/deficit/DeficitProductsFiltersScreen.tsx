/*
 * Sets the sorting of the deficit list. `useFiltersForm` supplies the form's state with its
 * `apply` and `reset`, and the shared `FiltersForm` puts the sort card, the only field here,
 * between them.
 */
import type { ScreenProps } from "@/core/navigation";
import { trackEvent } from "@/core/tracking";
import { FiltersNames } from "@/data/filters/filters";
import { FiltersForm, SortCard } from "@/kit/forms/FiltersForm";
import { useFiltersForm } from "@/kit/forms/useFiltersForm";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { strings } from "@/texts/strings";

declare module "@/core/navigation" {
  interface Routes {
    DeficitProductsFilters: ResetParams;
  }
}

export function DeficitProductsFiltersScreen({ navigation }: ScreenProps<"DeficitProductsFilters">) {
  // The event is tracked after the promise of `apply` resolves, so a failed attempt isn't counted.
  const { control, apply, reset } = useFiltersForm(FiltersNames.DeficitProducts);

  return (
    <FiltersForm
      navigation={navigation}
      control={control}
      apply={() => apply().then(() => trackEvent("analytics_deficit_filter_accept"))}
      reset={reset}
    >
      <SortCard control={control} by="sort_by" order="order" options={sorts} />
    </FiltersForm>
  );
}

/**
 * The keys of the texts serve as the ids of the sort options, so renaming a key changes the value
 * that is chosen, not just a label.
 */
const sorts = Object.entries(strings.deficitProducts.sorting).map(([id, title]) => ({ id, title }));
