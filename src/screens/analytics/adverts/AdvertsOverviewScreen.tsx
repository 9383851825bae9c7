import type { ScreenProps } from "@/core/navigation";
import { selectCurrencySymbol } from "@/core/session/accounts";
import { useTypeSelector } from "@/core/state";
import { type AdvertsFigures, advertsOverview } from "@/data/analytics/adverts";
import { FiguresScreen } from "@/kit/figures/FiguresScreen";
import { LineChartCard } from "@/kit/figures/LineChartCard";
import type { BaseItemProps } from "@/kit/figures/MemoizedBaseItem";
import { useFigures } from "@/kit/figures/useFigures";
import { ButtonNavRow, SummaryCard } from "@/kit/sharedComponentsIndex";
import { formatNumber } from "@/texts/format";
import { strings } from "@/texts/strings";
import { AnalyticsTitle } from "../AnalyticsTitle";
import { AdvertsFiltersRow } from "./AdvertsFiltersRow";
import { AdvertsOverviewNotifications } from "./advertsComponentsIndex";

declare module "@/core/navigation" {
  interface Routes {
    AdvertsOverview: undefined;
  }
}

const texts = strings.adverts;

/** The costs and results of all advertising campaigns. */
export function AdvertsOverviewScreen({ navigation }: ScreenProps<"AdvertsOverview">) {
  const filter = useTypeSelector(({ filters }) => filters.adverts);
  const overview = useTypeSelector(({ adverts }) => adverts.overview);
  const currency = useTypeSelector(selectCurrencySymbol);
  const figures = useFigures(advertsOverview, filter);
  const { charts, has_adverts_valid_keys, has_adverts_data } = overview;

  const figure = (name: keyof AdvertsFigures, look: Look, title?: string, isRiseBad = false): BaseItemProps => ({
    title,
    value: figures.isKnown ? (overview.statistics[name] ?? 0) : undefined,
    trend: figures.isKnown ? { value: overview.trends[name], invertColor: isRiseBad } : undefined,
    ...look,
  });
  const money = { formatValue: exact, unit: currency };
  const chart = {
    isOneDay: filter.from === filter.to,
    groupingDatePeriod: filter.grouping_date_period,
    isLoading: figures.refreshing,
  };
  const costs = {
    title: texts.charts.orders.adverts_costs,
    currentPeriod: charts.costs,
    color: "orange",
    ...money,
  } as const;

  return (
    <FiguresScreen filtersRow={<AdvertsFiltersRow />} figures={figures}>
      <AdvertsOverviewNotifications
        hasAdvertsValidKeys={has_adverts_valid_keys}
        hasAdvertsData={has_adverts_data}
        fetching={!figures.isCurrent || figures.refreshing}
      />
      <AnalyticsTitle title={texts.mainTitle} text={texts.mainSubtitle} />
      <ButtonNavRow
        title={texts.campaignsButtonText}
        onPress={() => navigation.navigate("AdvertsCampaigns", {})}
        withTopBorder
      />
      <SummaryCard
        title={texts.orders}
        segments={[
          {
            key: "price",
            title: currency,
            items: [
              figure("total_orders", money, texts.orders.total),
              figure("adverts_orders", money, texts.orders.adverts),
              figure("without_adverts_orders", money, texts.orders.without_adverts),
            ],
          },
          {
            key: "count",
            title: strings.unit,
            items: [
              figure("total_orders_count", pieces, texts.orders.total),
              figure("adverts_orders_count", pieces, texts.orders.adverts),
              figure("without_adverts_orders_count", pieces, texts.orders.without_adverts),
            ],
          },
        ]}
      />
      <SummaryCard title={texts.costs} segments={[{ items: [figure("costs", money, undefined, true)] }]} />
      <LineChartCard
        {...chart}
        title={{ text: texts.charts.orders.text }}
        segments={[
          {
            key: "price",
            title: currency,
            charts: [
              {
                title: texts.charts.orders.with_adverts,
                currentPeriod: charts.adverts_orders,
                color: "primary",
                ...money,
              },
              {
                title: texts.charts.orders.without_adverts,
                currentPeriod: charts.without_adverts_orders,
                color: "gray_3",
                ...money,
              },
              costs,
            ],
          },
          {
            key: "count",
            title: strings.unit,
            charts: [
              {
                title: texts.charts.orders.with_adverts,
                currentPeriod: charts.adverts_orders_count,
                color: "primary",
                ...pieces,
              },
              {
                title: texts.charts.orders.without_adverts,
                currentPeriod: charts.without_adverts_orders_count,
                color: "gray_3",
                ...pieces,
              },
              { ...costs, hasOwnScale: true },
            ],
          },
        ]}
      />
      <SummaryCard title={texts.profit} segments={[{ items: [figure("profit", money)] }]} />
      <SummaryCard
        title={texts.drr}
        segments={[{ items: [figure("drr", { formatValue: exact, unit: "%" }, undefined, true)] }]}
      />
      <SummaryCard
        title={texts.views}
        segments={[
          {
            items: [
              figure("views", plain, texts.views.views_product),
              figure("clicks", plain, texts.views.clicks_product),
              figure("ctr", plain, texts.views.ctr),
            ],
          },
        ]}
      />
      <LineChartCard
        {...chart}
        title={{ text: texts.charts.views.text }}
        segments={[
          {
            key: "",
            title: "",
            charts: [
              { title: texts.charts.views.views_product, currentPeriod: charts.views, color: "gray_3", ...plain },
              { title: texts.charts.views.clicks_product, currentPeriod: charts.clicks, color: "primary", ...plain },
              {
                title: texts.charts.views.ctr,
                currentPeriod: charts.ctr,
                color: "orange",
                formatValue: exact,
                hasOwnScale: true,
              },
            ],
          },
        ]}
      />
    </FiguresScreen>
  );
}

type Look = Pick<BaseItemProps, "formatValue" | "unit">;

const exact = (value: Parameters<typeof formatNumber>[0]) => formatNumber(value, 2);
const plain = { formatValue: (value?: string | number | null) => String(value ?? 0) };
const pieces = { ...plain, unit: strings.unit };
