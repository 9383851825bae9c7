import type { ScreenProps } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { salesChannelsSelector } from "@/data/dictionarySelectors";
import { FiltersNames } from "@/data/filters/filters";
import { suppliesSorts } from "@/data/filters/suppliesFilter";
import { isMarketplaceChannel } from "@/data/orders/marketplaces";
import { channelOptions } from "@/kit/fields/channelOptions";
import { FormSelect } from "@/kit/formControlsIndex";
import { FiltersForm, SortCard } from "@/kit/forms/FiltersForm";
import { useFiltersForm } from "@/kit/forms/useFiltersForm";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { Card } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

declare module "@/core/navigation" {
  interface Routes {
    SuppliesFilters: ResetParams;
  }
}

/** Narrows and sorts the list of supplies. */
export function SuppliesFiltersScreen({ navigation }: ScreenProps<"SuppliesFilters">) {
  const channels = useTypeSelector(salesChannelsSelector).filter(({ key }) => isMarketplaceChannel(key));
  const { control, ...actions } = useFiltersForm(FiltersNames.Supplies);

  return (
    <FiltersForm navigation={navigation} control={control} {...actions}>
      <Card>
        <FormSelect
          name="sales_channel_id"
          control={control}
          // The first letter is a Cyrillic one.
          label={strings.salesChannels.сhannel}
          options={channelOptions(channels)}
        />
      </Card>
      <SortCard control={control} by="sort_by" order="sort_order" options={suppliesSorts} />
    </FiltersForm>
  );
}
