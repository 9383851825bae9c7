import { useForm } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { selectCurrencySymbol } from "@/core/accounts";
import { useHeaderParams } from "@/core/hooks/useHeaderParams";
import type { ScreenProps } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { type AdvertsCampaignsStatuses, advertsCampaignsStatusesMap } from "@/data/analytics/advertsCampaignsStatuses";
import { advertsCampaignsChannelsKeys } from "@/data/analytics/analyticsChannels";
import { salesChannelsSelector } from "@/data/dictionarySelectors";
import { type AdvertsFilter, getAdvertsCampaignsSorts } from "@/data/filters/advertsFilter";
import { FiltersNames, resetFilter, setFilter } from "@/data/filters/filters";
import { DATE_FILTERS_KEYS } from "@/data/filters/period";
import { sortTypes } from "@/data/lists/sortTypes";
import { channelOptions } from "@/kit/fields/channelOptions";
import { FormSegmentButton, FormSelect, FormSelectMultiple } from "@/kit/formControlsIndex";
import { FormScroll } from "@/kit/forms/FormScroll";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { BottomStickyButton, Card } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

declare module "@/core/navigation" {
  interface Routes {
    AdvertsFilters: ResetParams;
  }
}

/** Narrows and sorts the campaigns. */
export function AdvertsFiltersScreen({ navigation }: ScreenProps<"AdvertsFilters">) {
  const dispatch = useAppDispatch();
  const stored = useTypeSelector(({ filters }) => filters.adverts);
  const currency = useTypeSelector(selectCurrencySymbol);
  const channels = useTypeSelector(salesChannelsSelector);
  const { control, handleSubmit } = useForm<AdvertsFilter>({ defaultValues: stored });

  const apply = handleSubmit((filter) => {
    dispatch(setFilter({ filtersName: FiltersNames.Adverts, filterObject: { ...stored, ...filter } }));
    trackEvent("adverts_filter_accept");
    navigation.goBack();
  });
  const reset = () => {
    dispatch(resetFilter({ filterName: FiltersNames.Adverts, excludedKeys: DATE_FILTERS_KEYS }));
    navigation.goBack();
  };

  useHeaderParams(navigation, { resetFunction: reset });

  return (
    <View style={styles.screen}>
      <FormScroll control={control} contentContainerStyle={{ paddingTop: 16 }}>
        <Card>
          <FormSelect
            name="sales_channel_id"
            control={control}
            // The first letter is a Cyrillic one.
            label={strings.salesChannels.сhannel}
            options={channelOptions(channels.filter(({ key }) => !key || advertsCampaignsChannelsKeys.includes(key)))}
          />
          <FormSelectMultiple
            name="statuses"
            control={control}
            label={strings.advertsCampaigns.sortFields.status}
            options={statuses}
          />
        </Card>
        <Card>
          <FormSelect
            name="sort_by"
            control={control}
            label={strings.sortFilters}
            options={getAdvertsCampaignsSorts(currency)}
          />
          <View style={styles.segments}>
            <FormSegmentButton name="order" control={control} segments={sortTypes} fullWidth />
          </View>
        </Card>
      </FormScroll>
      <BottomStickyButton buttonText={strings.buttons.apply} onPress={apply} />
    </View>
  );
}

const statuses = Object.entries(advertsCampaignsStatusesMap).map(([id, { text }]) => ({
  id: id as AdvertsCampaignsStatuses,
  label: text,
}));

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.cardBackground },
  segments: { paddingVertical: 16 },
});
