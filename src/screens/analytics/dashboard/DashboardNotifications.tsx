/*
 * Picks at most one notice. The figures are read straight from the store, where they may still
 * belong to an earlier filter, so `fetching` is checked first and holds everything back. An empty
 * period comes next and rules out the warning about cost prices.
 */
import { navigate } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { setProductAnalyticsFilter } from "@/data/filters/filters";
import { strings } from "@/texts/strings";
import { AnalyticsNotice } from "../AnalyticsNotice";
import { maySetCostPrices } from "../products/maySetCostPrices";
import { withoutCostPriceFirst } from "../products/withoutCostPriceFirst";
import { lacksCostPrices } from "./lacksCostPrices";

const { empty, costPrice } = strings.dashboard.notifications;

/** Warns if there are no sales, or if cost prices are missing, which makes the profit wrong. */
export function DashboardNotifications({ fetching }: { fetching: boolean }) {
  const dispatch = useAppDispatch();
  const dashboard = useTypeSelector((state) => state.dashboard);
  const filter = useTypeSelector(({ filters }) => filters.dashboard);
  // Without this the warning is still shown, but has no button.
  const mayFillOut = useTypeSelector(maySetCostPrices);

  if (fetching) return null;
  if (!dashboard.has_data) return <AnalyticsNotice type="info" {...empty} />;
  if (!lacksCostPrices(dashboard)) return null;

  // The list of products takes over the dashboard's filter, so it covers the same selection.
  // `withoutCostPriceFirst` is spread last to win over shared keys. The filter is set before
  // navigating, so the list already finds it when it opens.
  const fillOut = () => {
    trackEvent("dashboard_cost_price_click");
    dispatch(setProductAnalyticsFilter({ ...filter, ...withoutCostPriceFirst }));
    navigate("ProductAnalyticsList");
  };
  return (
    <AnalyticsNotice
      type="warning"
      title={costPrice.title}
      text={costPrice.text(dashboard.products.cost_price_count)}
      actions={mayFillOut ? [{ title: strings.buttons.fillOut, inAppNavigate: fillOut }] : []}
    />
  );
}
