import { useForm } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { useHeaderParams } from "@/core/hooks/useHeaderParams";
import type { ScreenProps } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import type { DeficitProductsFilter } from "@/data/filters/deficitProductsFilter";
import { FiltersNames, resetFilter, setFilter } from "@/data/filters/filters";
import { sortTypes } from "@/data/lists/sortTypes";
import { FormSegmentButton, FormSelect } from "@/kit/formControlsIndex";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { BottomStickyButton, Card } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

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

  const acceptFunction = handleSubmit((filterObject) => {
    dispatch(setFilter({ filtersName: FiltersNames.DeficitProducts, filterObject }));
    trackEvent("analytics_deficit_filter_accept");
    navigation.goBack();
  });
  const resetFunction = () => {
    dispatch(resetFilter(FiltersNames.DeficitProducts));
    navigation.goBack();
  };

  useHeaderParams(navigation, { resetFunction });

  return (
    <View style={styles.screen}>
      <View style={styles.content}>
        <Card>
          <FormSelect name="sort_by" control={control} label={strings.sortFilters} options={sorts} />
          <View style={styles.segments}>
            <FormSegmentButton name="order" control={control} segments={sortTypes} fullWidth />
          </View>
        </Card>
      </View>
      <BottomStickyButton buttonText={strings.buttons.apply} onPress={acceptFunction} />
    </View>
  );
}

const sorts = Object.entries(strings.deficitProducts.sorting).map(([id, title]) => ({ id, title }));

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.cardBackground },
  content: { flex: 1, paddingTop: 16 },
  segments: { paddingVertical: 16 },
});
