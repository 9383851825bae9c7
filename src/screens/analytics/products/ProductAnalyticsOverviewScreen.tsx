/*
 * Puts together the overview of product analytics: notices, the product counts, a way to the list
 * and the attention zones. Two loads run side by side, one for the overview and one for the counts
 * of the zones, and both depend on the same filter from the store. Their results are read from the
 * store, while the objects from useFigures tell how far each load has come.
 */
import type { ScreenProps } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { PresetNames, selectPresetAllSelector } from "@/data/analytics/presets";
import { attentionZoneCounts, productAnalyticsOverview } from "@/data/analytics/productAnalytics";
import { productAnalyticsOverviewFiltersSelector, setProductAnalyticsFilter } from "@/data/filters/filters";
import { hasFilters } from "@/data/lists/hasFilters";
import { FiguresScreen } from "@/kit/figures/FiguresScreen";
import { useFigures } from "@/kit/figures/useFigures";
import { ButtonNavRow } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";
import { AnalyticsTitle } from "../AnalyticsTitle";
import { AttentionZones } from "./AttentionZones";
import { ofClasses } from "./ofClasses";
import { ProductAnalyticsFiltersRow } from "./ProductAnalyticsFiltersRow";
import { ProductAnalyticsNotifications } from "./ProductAnalyticsNotifications";
import { ProductAnalyticsOverviewBlock } from "./ProductAnalyticsOverviewBlock";

declare module "@/core/navigation" {
  interface Routes {
    ProductAnalyticsOverview: undefined;
  }
}

const { title, description } = strings.productAnalytics;

/** The number of products that sell, and the attention zones. */
export function ProductAnalyticsOverviewScreen({ navigation }: ScreenProps<"ProductAnalyticsOverview">) {
  const dispatch = useAppDispatch();
  const filter = useTypeSelector(productAnalyticsOverviewFiltersSelector);
  // The whole stored filter serves only to mark the filter button; the loads use the selector's
  // filter above.
  const whole = useTypeSelector(({ filters }) => filters.productAnalytics);
  const overview = useTypeSelector(({ productAnalytics }) => productAnalytics.overview);
  const figures = useFigures(productAnalyticsOverview, filter);
  const counts = useAttentionZoneCounts(filter);

  const goToProducts = () => {
    // Called with no classes, so that the list does not open with those of a zone pressed earlier.
    dispatch(setProductAnalyticsFilter(ofClasses({})));
    navigation.navigate("ProductAnalyticsList", {});
  };

  // hasFilters is given the two fields that the filter screen offers for this page, so classes set
  // for the list do not mark the button here. The notices wait for current figures and also pause
  // during a refresh. The overview in the store exists before the first load, so it is passed to
  // the block only once the figures are known.
  return (
    <FiguresScreen
      filtersRow={
        <ProductAnalyticsFiltersRow
          curPage="overview"
          hasFilters={hasFilters(whole, [], ["sales_channel_id", "fulfillment_strategy"])}
        />
      }
      figures={figures}
      beside={[counts]}
    >
      <ProductAnalyticsNotifications data={overview} fetching={!figures.isCurrent || figures.refreshing} />
      <AnalyticsTitle title={title} text={description} />
      <ButtonNavRow title={strings.products} onPress={goToProducts} withTopBorder />
      <ProductAnalyticsOverviewBlock data={figures.isKnown ? overview : undefined} />
      <AttentionZones counts={counts} />
    </FiguresScreen>
  );
}

/** Loads the counts again when the filter or a zone changes. */
function useAttentionZoneCounts(filter: ReturnType<typeof productAnalyticsOverviewFiltersSelector>) {
  const attention_zones = useTypeSelector(selectPresetAllSelector(PresetNames.ProductAnalytics));
  // The zones go into the request whole, because the counts are worked out for the zones as the
  // user has defined them.
  const question = { ...filter, attention_zones };
  // question is a new object on each render, so its JSON text stands in as a key that changes only
  // with the content. As the zones are included whole, a new title or another order changes the
  // key as well.
  return useFigures(attentionZoneCounts, question, JSON.stringify(question));
}
