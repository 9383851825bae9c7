import { View } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { salesChannelsSelector } from "@/data/dictionarySelectors";
import { FiltersNames } from "@/data/filters/filters";
import { suppliesSorts } from "@/data/filters/suppliesFilter";
import { sortTypes } from "@/data/lists/sortTypes";
import { isMarketplaceChannel } from "@/data/orders/marketplaces";
import { channelOptions } from "@/kit/fields/channelOptions";
import { FormSegmentButton, FormSelect } from "@/kit/formControlsIndex";
import { FormScroll } from "@/kit/forms/FormScroll";
import { useFiltersForm } from "@/kit/forms/useFiltersForm";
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
  const channels = useTypeSelector(salesChannelsSelector).filter(({ key }) => isMarketplaceChannel(key));
  const { control, apply } = useFiltersForm(navigation, FiltersNames.Supplies);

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
