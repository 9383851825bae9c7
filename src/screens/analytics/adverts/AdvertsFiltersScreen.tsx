import { useForm } from "react-hook-form";
import type { ScreenProps } from "@/core/navigation";
import { selectCurrencySymbol } from "@/core/session/accounts";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { type AdvertsCampaignsStatuses, advertsCampaignsStatusesMap } from "@/data/analytics/advertsCampaignsStatuses";
import { advertsCampaignsChannelsKeys } from "@/data/analytics/analyticsChannels";
import { salesChannelsSelector } from "@/data/dictionarySelectors";
import { type AdvertsFilter, getAdvertsCampaignsSorts } from "@/data/filters/advertsFilter";
import { FiltersNames, resetFilter, setFilter } from "@/data/filters/filters";
import { DATE_FILTERS_KEYS, withoutPeriod } from "@/data/filters/period";
import { channelOptions } from "@/kit/fields/channelOptions";
import { FormSelectMultiple } from "@/kit/formControlsIndex";
import { FiltersForm, SortCard } from "@/kit/forms/FiltersForm";
import { FormChannelSelect } from "@/kit/forms/FormChannelSelect";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { WithDictionaries } from "@/kit/lists/WithDictionaries";
import { Card } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

declare module "@/core/navigation" {
  interface Routes {
    AdvertsFilters: ResetParams;
  }
}

export function AdvertsFiltersScreen({ navigation }: ScreenProps<"AdvertsFilters">) {
  const dispatch = useAppDispatch();
  const stored = useTypeSelector(({ filters }) => filters.adverts);
  const currency = useTypeSelector(selectCurrencySymbol);
  const channels = useTypeSelector(salesChannelsSelector);
  const { control, handleSubmit } = useForm<AdvertsFilter>({ defaultValues: stored });

  const apply = handleSubmit((filter) => {
    dispatch(setFilter({ filtersName: FiltersNames.Adverts, filterObject: { ...stored, ...withoutPeriod(filter) } }));
    trackEvent("adverts_filter_accept");
  });
  const reset = () => dispatch(resetFilter({ filterName: FiltersNames.Adverts, excludedKeys: DATE_FILTERS_KEYS }));

  return (
    <FiltersForm navigation={navigation} control={control} apply={apply} reset={reset}>
      <Card>
        <WithDictionaries names={["salesChannels"]} isPadded>
          <FormChannelSelect
            control={control}
            options={channelOptions(channels.filter(({ key }) => !key || advertsCampaignsChannelsKeys.includes(key)))}
          />
        </WithDictionaries>
        <FormSelectMultiple
          name="statuses"
          control={control}
          label={strings.advertsCampaigns.sortFields.status}
          options={statuses}
        />
      </Card>
      <SortCard control={control} by="sort_by" order="order" options={getAdvertsCampaignsSorts(currency)} />
    </FiltersForm>
  );
}

const statuses = Object.entries(advertsCampaignsStatusesMap).map(([id, { text }]) => ({
  id: id as AdvertsCampaignsStatuses,
  label: text,
}));
