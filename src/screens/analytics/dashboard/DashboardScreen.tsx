/*
 * Loads the overview and the dynamics for the dashboard's filter and lays out the sections.
 * `useWantedFilter` decides which filter to load for, and `useFigures` reports how far the loading
 * is. Most sections get the overview through props, undefined until it is known. The notices and
 * the channels read the store themselves, so this screen tells them when and how to show it.
 */
import { useState } from "react";
import type { ScreenProps } from "@/core/navigation";
import { useOnSight } from "@/core/navigation/useOnSight";
import { useTypeSelector } from "@/core/state";
import { SITE_CHANNEL_ID } from "@/data/analytics/analyticsChannels";
import { dashboardDynamic, dashboardOverview } from "@/data/analytics/dashboard";
import type { DashboardFilter } from "@/data/filters/dashboardFilter";
import { FiguresScreen } from "@/kit/figures/FiguresScreen";
import { useFigures } from "@/kit/figures/useFigures";
import { ButtonNavRow } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";
import { DashboardFiltersRow } from "./DashboardFiltersRow";
import { DashboardExpenses, DashboardIncome } from "./DashboardFlows";
import { DashboardHeader } from "./DashboardHeader";
import { DashboardIndicators } from "./DashboardIndicators";
import { DashboardNotifications } from "./DashboardNotifications";
import { DashboardProfit } from "./DashboardProfit";
import { DashboardSalesChannels } from "./DashboardSalesChannels";

declare module "@/core/navigation" {
  interface Routes {
    Dashboard: undefined;
  }
}

/** The store's profit or loss in a period, with income, expenses and orders. */
export function DashboardScreen({ navigation }: ScreenProps<"Dashboard">) {
  const filter = useTypeSelector(({ filters }) => filters.dashboard);
  const wanted = useWantedFilter(filter);
  // Both calls get the same pair of filters, so the overview and the dynamics are asked for the
  // same selection.
  const figures = useFigures(dashboardOverview, filter, wanted);
  const dynamic = useFigures(dashboardDynamic, filter, wanted);
  const state = useTypeSelector(({ dashboard }) => dashboard);
  // The store holds a dashboard even before the first answer. Without this check its initial
  // values would be shown as real figures.
  const dashboard = figures.isKnown ? state : undefined;

  const { channels = [] } = dashboard ?? {};
  // Only the website gives no `others` and a true `isOnlySite`: the invitation is on top and the
  // flows have no breakdown. The website with one marketplace gives one of `others`, and the list
  // goes to the bottom. No channels at all also bring the invitation, but `isOnlySite` is false.
  // Until the figures are known neither card is shown.
  const others = channels.filter(({ sales_channel_id }) => String(sales_channel_id) !== SITE_CHANNEL_ID);
  const isOnlySite = channels.length === 1 && others.length === 0;

  return (
    <FiguresScreen filtersRow={<DashboardFiltersRow />} figures={figures} beside={[dynamic]}>
      <DashboardNotifications fetching={!figures.isCurrent || figures.refreshing} />
      <DashboardHeader previousFrom={dashboard?.previous_from} previousTo={dashboard?.previous_to} />
      {dashboard && others.length === 0 && <DashboardSalesChannels showChannelsList={false} />}
      <DashboardProfit
        hasData={dashboard?.has_data}
        totalProfit={dashboard?.transactions.total_profit}
        totalProfitAmount={dashboard?.transactions.total_profit_amount}
        totalProfitTrend={dashboard?.transactions.total_profit_trend}
      />
      <DashboardIncome dashboard={dashboard} isOnlySite={isOnlySite} />
      <DashboardExpenses dashboard={dashboard} isOnlySite={isOnlySite} />
      <DashboardIndicators totals={dashboard?.totals} />
      <ButtonNavRow
        title={strings.dashboard.showCharts}
        onPress={() => navigation.navigate("DashboardDynamic")}
        withTopBorder
      />
      {others.length > 0 && <DashboardSalesChannels showChannelsList />}
    </FiguresScreen>
  );
}

/** The filter to load figures for. It stays the same while the dynamics are open above, which load both themselves. */
function useWantedFilter(filter: DashboardFilter) {
  // Takes the filter of the first render; later filters get in only through `setWanted`.
  const [wanted, setWanted] = useState(filter);
  const asked = useTypeSelector(dashboardOverview.asked);
  const answered = useTypeSelector(dashboardOverview.answered);
  // Equal `asked` and `answered` mean that no request is open. If that answer is for the present
  // filter, there is nothing to load and the wanted filter stays. The comparison is made on JSON
  // text, so the same values with their keys in another order would count as a different filter.
  useOnSight(() => {
    const isThere = asked === answered && answered === JSON.stringify(filter);
    if (!isThere) setWanted(filter);
  }, filter);
  return wanted;
}
