/*
 * Edits the stored filter of product analytics in a form and writes it back when the user applies
 * it. The form starts from the filter in the store and keeps its changes to itself until then. The
 * period belongs to the date button beside the filter button, so both applying and resetting leave
 * it out. The route's curPage adds the classes, the choice of sum or average and the sorting when
 * the screen was opened from the list.
 */
import { useForm, useWatch } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { selectCurrencySymbol } from "@/core/session/accounts";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { SALES_SCHEMAS_KEYS, SITE_CHANNEL_ID } from "@/data/analytics/analyticsChannels";
import {
  productAnalyticsAbcdOptions,
  productAnalyticsAbcOptions,
  productAnalyticsXyzOptions,
} from "@/data/catalogue/productClasses";
import { salesChannelsSelector } from "@/data/dictionarySelectors";
import { FiltersNames, resetFilter, setProductAnalyticsFilter } from "@/data/filters/filters";
import { DATE_FILTERS_KEYS, withoutPeriod } from "@/data/filters/period";
import { getProductAnalyticsSorts, type ProductAnalyticsFilter } from "@/data/filters/productAnalyticsFilter";
import { channelOptions } from "@/kit/fields/channelOptions";
import { FormSegmentButton, FormSelect, FormSelectMultiple } from "@/kit/formControlsIndex";
import { FiltersForm, SortCard } from "@/kit/forms/FiltersForm";
import { FormChannelSelect } from "@/kit/forms/FormChannelSelect";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { WithDictionaries } from "@/kit/lists/WithDictionaries";
import { Card } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { schemeTitle } from "../schemeTitle";

declare module "@/core/navigation" {
  interface Routes {
    /**
     * A required param: the same screen serves both pages and cannot tell from the store which one
     * opened it.
     */
    ProductAnalyticsFilters: ResetParams & { curPage: "overview" | "list" };
  }
}

const { attentionZone, filter: filterTexts } = strings.productAnalytics;

/** The filter of the overview and the list of products. Only the list can be filtered by classes and sorted. */
export function ProductAnalyticsFiltersScreen({ navigation, route }: ScreenProps<"ProductAnalyticsFilters">) {
  const dispatch = useAppDispatch();
  const stored = useTypeSelector(({ filters }) => filters.productAnalytics);
  const channels = useTypeSelector(salesChannelsSelector);
  const currency = useTypeSelector(selectCurrencySymbol);
  // The stored filter gives the starting values; from here on the fields hold the edited copy.
  const { control, handleSubmit, setValue } = useForm<ProductAnalyticsFilter>({ defaultValues: stored });
  // The website has only the scheme "dbs".
  const isSite = String(useWatch({ control, name: "sales_channel_id" })) === SITE_CHANNEL_ID;

  // FiltersForm receives this function and decides when it runs; handleSubmit hands over the
  // values of the form as one filter.
  const apply = handleSubmit((filter) => {
    // The form began with the whole stored filter, dates included. They are taken out again
    // because no field here edits them.
    dispatch(setProductAnalyticsFilter(withoutPeriod(filter)));
    trackEvent("product_analytics_filter_accept");
  });
  // The date keys are excluded, so the chosen period outlives a reset of the other fields.
  const reset = () =>
    dispatch(resetFilter({ filterName: FiltersNames.ProductAnalytics, excludedKeys: DATE_FILTERS_KEYS }));

  // The class fields carry the names of the filter, abcd_profit, abc_sales_volumes and
  // xyz_analysis, while an attention zone calls them abcd, abc and xyz. The labels and options are
  // the same as in the zone form, so a change to those shows in both places.
  return (
    <FiltersForm navigation={navigation} control={control} apply={apply} reset={reset}>
      <Card>
        <WithDictionaries names={["salesChannels"]} isPadded>
          <FormChannelSelect
            control={control}
            options={channelOptions(channels)}
            onChange={(field) =>
              ({ id }) => {
                // Stores the id alone, not the chosen option, since the filter holds
                // sales_channel_id as a plain value.
                field.onChange(id);
                // The scheme must change together with the channel. Once the website is chosen the
                // scheme field is locked, so an earlier choice such as "fbo" would otherwise stay
                // in the filter with no way for the user to alter it. The id is compared as a
                // string because it may come as a number.
                if (String(id) === SITE_CHANNEL_ID) setValue("fulfillment_strategy", "dbs");
              }}
          />
        </WithDictionaries>
        <FormSelect
          name="fulfillment_strategy"
          control={control}
          label={strings.dashboard.salesScheme.title}
          options={SALES_SCHEMAS_KEYS.map((id) => ({ id, title: schemeTitle(id) }))}
          editable={!isSite}
        />
        {route.params.curPage === "list" && (
          <>
            <FormSelectMultiple
              name="abcd_profit"
              control={control}
              label={attentionZone.form.abcdLabel}
              options={productAnalyticsAbcdOptions}
            />
            <FormSelectMultiple
              name="abc_sales_volumes"
              control={control}
              label={attentionZone.form.abcLabel}
              options={productAnalyticsAbcOptions}
            />
            <FormSelectMultiple
              name="xyz_analysis"
              control={control}
              label={attentionZone.form.xyzLabel}
              options={productAnalyticsXyzOptions}
            />
            <View style={styles.segments}>
              <FormSegmentButton
                name="is_average"
                control={control}
                label={filterTexts.total.name}
                segments={sumOrAverage}
                fullWidth
              />
            </View>
          </>
        )}
      </Card>
      {route.params.curPage === "list" && (
        <SortCard
          control={control}
          by="sort_by"
          order="order"
          options={getProductAnalyticsSorts(stored.is_average, currency)}
        />
      )}
    </FiltersForm>
  );
}

/**
 * The keys are the very values stored in is_average: 0 for sums, 1 for averages. "as const" keeps
 * them as the literals 0 and 1, where TypeScript would otherwise widen them to number.
 */
const sumOrAverage = [
  { key: 0 as const, title: strings.sum },
  { key: 1 as const, title: filterTexts.total.average },
];

const styles = StyleSheet.create({
  segments: { paddingVertical: 16 },
});
