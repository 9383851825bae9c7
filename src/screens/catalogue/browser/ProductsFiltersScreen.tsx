import { useForm, useWatch } from "react-hook-form";
import { View } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { FiltersNames, resetFilter, setFilter } from "@/data/filters/filters";
import { productsAvailabilities, productsSorts } from "@/data/filters/productsFilter";
import { sortTypes } from "@/data/lists/sortTypes";
import { FormSegmentButton, FormSelect } from "@/kit/formControlsIndex";
import { FiltersForm } from "@/kit/forms/FiltersForm";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { Card } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

declare module "@/core/navigation" {
  interface Routes {
    ProductFilters: ResetParams;
  }
}

/** The form with the filter and the sort order for the products of all categories. */
export function ProductsFiltersScreen({ navigation }: ScreenProps<"ProductFilters">) {
  const dispatch = useAppDispatch();
  const { a: availabilities, ...filter } = useTypeSelector((state) => state.filters.products);
  const { control, handleSubmit } = useForm({ defaultValues: { a: availabilities?.[0] ?? null, ...filter } });
  const sort = useWatch({ control, name: "sort" });

  const apply = handleSubmit(({ a, ...values }) => {
    dispatch(setFilter({ filtersName: FiltersNames.Products, filterObject: { a: a && [a], ...values } }));
  });
  const reset = () => dispatch(resetFilter(FiltersNames.Products));

  return (
    <FiltersForm navigation={navigation} control={control} apply={apply} reset={reset}>
      <Card>
        <FormSelect name="a" control={control} label={strings.availability} options={productsAvailabilities} />
      </Card>
      <Card>
        <FormSelect name="sort" control={control} label={strings.sortFilters} options={productsSorts} />
        {sort && (
          <View style={{ paddingVertical: 16 }}>
            <FormSegmentButton
              name="sort_order"
              control={control}
              label={strings.sortOrder}
              segments={sortTypes}
              fullWidth
            />
          </View>
        )}
      </Card>
    </FiltersForm>
  );
}
