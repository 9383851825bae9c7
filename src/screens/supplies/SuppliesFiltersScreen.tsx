import { useForm } from "react-hook-form";
import { View } from "react-native";
import { useHeaderParams } from "@/core/hooks/useHeaderParams";
import type { ScreenProps } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { salesChannelsSelector } from "@/data/dictionarySelectors";
import { FiltersNames, resetFilter, setFilter } from "@/data/filters/filters";
import { type SuppliesFilter, suppliesSorts } from "@/data/filters/suppliesFilter";
import { sortTypes } from "@/data/lists/sortTypes";
import { isMarketplaceChannel } from "@/data/orders/marketplaces";
import { channelOptions } from "@/kit/fields/channelOptions";
import { FormSegmentButton, FormSelect } from "@/kit/formControlsIndex";
import { FormScroll } from "@/kit/forms/FormScroll";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { BottomStickyButton, Card } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

declare module "@/core/navigation" {
  interface Routes {
    SuppliesFilters: ResetParams;
  }
}

/** Narrows and sorts the list of supplies. */
export function SuppliesFiltersScreen({ navigation }: ScreenProps<"SuppliesFilters">) {
  const dispatch = useAppDispatch();
  const filter = useTypeSelector(({ filters }) => filters.supplies);
  const channels = useTypeSelector(salesChannelsSelector).filter(({ key }) => isMarketplaceChannel(key));
  const { control, handleSubmit } = useForm<SuppliesFilter>({ defaultValues: filter });

  const apply = handleSubmit((filterObject) => {
    dispatch(setFilter({ filtersName: FiltersNames.Supplies, filterObject }));
    navigation.goBack();
  });
  const reset = () => {
    dispatch(resetFilter(FiltersNames.Supplies));
    navigation.goBack();
  };
  useHeaderParams(navigation, { resetFunction: reset });

  return (
    <View style={{ flex: 1 }}>
      <FormScroll control={control} contentContainerStyle={{ paddingTop: 16 }}>
        <Card>
          <FormSelect
            name="sales_channel_id"
            control={control}
            // The first letter is a Cyrillic one.
            label={strings.salesChannels.сhannel}
            options={channelOptions(channels)}
          />
        </Card>
        <Card>
          <FormSelect name="sort_by" control={control} label={strings.sortFilters} options={suppliesSorts} />
          <View style={{ paddingVertical: 16 }}>
            <FormSegmentButton name="sort_order" control={control} segments={sortTypes} fullWidth />
          </View>
        </Card>
      </FormScroll>
      <BottomStickyButton buttonText={strings.buttons.apply} onPress={apply} />
    </View>
  );
}
