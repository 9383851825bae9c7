import type { ScreenProps } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { salesChannelsSelector } from "@/data/dictionarySelectors";
import { FiltersNames } from "@/data/filters/filters";
import { suppliesSorts } from "@/data/filters/suppliesFilter";
import { isMarketplaceChannel } from "@/data/orders/marketplaces";
import { channelOptions } from "@/kit/fields/channelOptions";
import { FiltersForm, SortCard } from "@/kit/forms/FiltersForm";
import { FormChannelSelect } from "@/kit/forms/FormChannelSelect";
import { useFiltersForm } from "@/kit/forms/useFiltersForm";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { WithDictionaries } from "@/kit/lists/WithDictionaries";
import { Card } from "@/kit/uiKitIndex";

declare module "@/core/navigation" {
  interface Routes {
    SuppliesFilters: ResetParams;
  }
}

export function SuppliesFiltersScreen({ navigation }: ScreenProps<"SuppliesFilters">) {
  const channels = useTypeSelector(salesChannelsSelector).filter(({ key }) => isMarketplaceChannel(key));
  const { control, ...actions } = useFiltersForm(FiltersNames.Supplies);

  return (
    <FiltersForm navigation={navigation} control={control} {...actions}>
      <Card>
        <WithDictionaries names={["salesChannels"]} isPadded>
          <FormChannelSelect control={control} options={channelOptions(channels)} />
        </WithDictionaries>
      </Card>
      <SortCard control={control} by="sort_by" order="sort_order" options={suppliesSorts} />
    </FiltersForm>
  );
}
