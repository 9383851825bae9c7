/*
 * Picks at most one notice about the product figures. The checks run from the most basic problem
 * to the least, and the first that applies returns, so their order is the order of priority. The
 * last notice can lead to the list of products, filtered through the store.
 */
import { navigate } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { SITE_CHANNEL_ID } from "@/data/analytics/analyticsChannels";
import { salesChannelsSelector } from "@/data/dictionarySelectors";
import { setProductAnalyticsFilter } from "@/data/filters/filters";
import { strings } from "@/texts/strings";
import { AnalyticsNotice } from "../AnalyticsNotice";
import { costPriceNotice } from "./costPriceNotice";
import { maySetCostPrices } from "./maySetCostPrices";
import { withoutCostPriceFirst } from "./withoutCostPriceFirst";

const texts = strings.productAnalytics.notifications;

interface Props {
  data: { has_products_analytics_data: boolean; price_statistics_with_filters: number };
  fetching: boolean;
}

/** Shows the first problem with the figures: no marketplace, no data or missing cost prices. */
export function ProductAnalyticsNotifications({ data, fetching }: Props) {
  const dispatch = useAppDispatch();
  const channels = useTypeSelector(salesChannelsSelector);
  const areChannelsKnown = useTypeSelector(({ salesChannels }) => salesChannels.isLoaded);
  const mayFillOut = useTypeSelector(maySetCostPrices);

  // Before the channels are loaded an empty list would pass the test below and ask the user to
  // connect a marketplace for no reason.
  if (fetching || !areChannelsKnown) return null;
  // Entries with a null id and the website do not count as marketplaces. every is also true for an
  // empty list, so an account without channels gets this notice too.
  if (channels.every(({ id }) => id === null || String(id) === SITE_CHANNEL_ID)) {
    return (
      <AnalyticsNotice
        type="warning"
        title={texts.connectMarketplace}
        text={texts.connectMarketplaceDescription}
        actions={[{ title: strings.buttons.connect, inAppNavigate: () => navigate("HomeStack", { screen: "Home" }) }]}
      />
    );
  }
  if (!data.has_products_analytics_data) {
    return <AnalyticsNotice type="info" title={texts.noData} text={texts.noDataDescription} />;
  }
  if (data.price_statistics_with_filters <= 0) return null;

  // Sets the filter first, since the list takes it from the store when it opens.
  const fillOut = () => {
    dispatch(setProductAnalyticsFilter(withoutCostPriceFirst));
    navigate("ProductAnalyticsList");
  };
  // Without the right to set cost prices the second argument is false instead of a function.
  return <AnalyticsNotice {...costPriceNotice(data.price_statistics_with_filters, mayFillOut && fillOut)} />;
}
