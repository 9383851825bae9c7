/*
 * Edits a draft of the dashboard filter. Choices made here stay in local state, laid over the
 * stored filter, and reach the store when the button at the bottom is pressed; leaving without
 * pressing it dispatches nothing. The reset handed to the header skips the draft and changes the
 * store directly. Both ways end by going back. The card with the schemes follows the draft, not
 * the store, so it comes and goes as the channel is chosen.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { SALES_SCHEMAS_KEYS, SITE_CHANNEL_ID } from "@/data/analytics/analyticsChannels";
import { salesChannelsSelector } from "@/data/dictionarySelectors";
import type { DashboardFilter } from "@/data/filters/dashboardFilter";
import { FiltersNames, resetFilter, setFilter } from "@/data/filters/filters";
import { DATE_FILTERS_KEYS } from "@/data/filters/period";
import { channelOptions } from "@/kit/fields/channelOptions";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { WithDictionaries } from "@/kit/lists/WithDictionaries";
import { BottomStickyButton, Card, CustomText, SegmentButton, Select } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { schemeTitle } from "../schemeTitle";

declare module "@/core/navigation" {
  interface Routes {
    DashboardFilters: ResetParams;
  }
}

const { title, tooltip, siteNote } = strings.dashboard.salesScheme;

/** The filter of the dashboard and its dynamics, by channel and scheme. */
export function DashboardFiltersScreen({ navigation }: ScreenProps<"DashboardFilters">) {
  const dispatch = useAppDispatch();
  const stored = useTypeSelector(({ filters }) => filters.dashboard);
  const channels = useTypeSelector(salesChannelsSelector);
  // Undefined until the first choice, which is how `apply` tells an untouched form from a changed
  // one. Picking the stored value again still counts as a choice.
  const [choices, setChoices] = useState<Partial<DashboardFilter>>();
  // The later spread wins, so a chosen null replaces a stored value, while a key that wasn't
  // touched keeps it. A stored channel 3 with `{ fulfillment_strategy: null }` chosen gives
  // channel 3 and no scheme.
  const filter = { ...stored, ...choices };
  // The id is a number or null, so it is turned into a string to be compared. With no channel
  // chosen it becomes "null", and the schemes stay on view.
  const isSite = String(filter.sales_channel_id) === SITE_CHANNEL_ID;

  // Both keys change in one update. Choosing the website hides the card with the schemes, so a
  // scheme left in the draft could no longer be seen there. For other channels the spread of
  // `false` adds nothing, and an earlier scheme is kept.
  const chooseChannel = (id: number | null) =>
    setChoices({
      ...choices,
      sales_channel_id: id,
      // Schemes apply to marketplaces only.
      ...(String(id) === SITE_CHANNEL_ID && { fulfillment_strategy: null }),
    });
  // Pressing the button is tracked and closes the screen even when there was nothing to store.
  const apply = () => {
    // Setting an unchanged filter would load everything again.
    if (choices) dispatch(setFilter({ filtersName: FiltersNames.Dashboard, filterObject: filter }));
    trackEvent("dashboard_filter_accept");
    navigation.goBack();
  };
  // The keys of the period are passed as excluded, so that resetting the channel and the scheme
  // leaves the dates alone. The draft isn't cleared here, as the screen is left at once.
  const reset = () => {
    dispatch(resetFilter({ filterName: FiltersNames.Dashboard, excludedKeys: DATE_FILTERS_KEYS }));
    navigation.goBack();
  };

  // The header can't build this function itself, since it needs the `dispatch` and `navigation` of
  // this screen.
  useHeaderParams(navigation, { resetFunction: reset });

  return (
    <View style={styles.screen}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingTop: 16 }}>
        <Card>
          <WithDictionaries names={["salesChannels"]} isPadded>
            <Select
              // The first letter of the key is Cyrillic.
              label={strings.salesChannels.сhannel}
              value={filter.sales_channel_id}
              options={channelOptions(channels)}
              onChange={({ id }) => chooseChannel(id)}
              fontSize={15}
            />
          </WithDictionaries>
        </Card>
        {!isSite && (
          <Card style={styles.schemes}>
            <CustomText type="body-medium" tooltip={tooltip}>
              {title}
            </CustomText>
            <CustomText type="caption1" color="secondaryText">
              {siteNote}
            </CustomText>
            <SegmentButton
              name={title}
              segments={SALES_SCHEMAS_KEYS.map((key) => ({
                key,
                title: schemeTitle(key),
                // Changes only the draft. The active segment follows because `activeKey` is read
                // from the merged filter.
                onPress: () => setChoices({ ...choices, fulfillment_strategy: key }),
              }))}
              activeKey={filter.fulfillment_strategy}
              fullWidth
            />
          </Card>
        )}
      </ScrollView>
      <BottomStickyButton buttonText={strings.buttons.apply} onPress={apply} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.cardBackground },
  schemes: { gap: 8, paddingVertical: 16 },
});
