import { selectCurrencySymbol } from "@/core/session/accounts";
import { useTypeSelector } from "@/core/state";
import { type DashboardChart, dashboardDynamic, dashboardOverview } from "@/data/analytics/dashboard";
import { FurtherDown } from "@/kit/basics/FurtherDown";
import { FiguresScreen } from "@/kit/figures/FiguresScreen";
import type { ChartSegment } from "@/kit/figures/LineChartCard";
import { LineChartCard } from "@/kit/figures/LineChartCard";
import { useFigures } from "@/kit/figures/useFigures";
import { formatPeriod } from "@/texts/format";
import { strings } from "@/texts/strings";
import type { ColorName } from "@/theme/palettes";
import { wholeNumber } from "../wholeNumber";
import { DashboardFiltersRow } from "./DashboardFiltersRow";

declare module "@/core/navigation" {
  interface Routes {
    DashboardDynamic: undefined;
  }
}

const texts = strings.dashboard.keyIndicators;

/** Charts of the orders in a period, compared with the one before. */
export function DashboardDynamicScreen() {
  const filter = useTypeSelector(({ filters }) => filters.dashboard);
  const totals = useFigures(dashboardOverview, filter);
  const dynamic = useFigures(dashboardDynamic, filter);
  const segmentsOf = useSegments(totals.isCurrent, dynamic.isCurrent);

  return (
    <FiguresScreen filtersRow={<DashboardFiltersRow />} figures={dynamic} beside={[totals]}>
      {cards.map(({ kind, prefix, color }, place) => {
        const card = (
          <LineChartCard
            key={kind}
            title={texts[kind]}
            isOneDay={filter.from === filter.to}
            segmentsFullWidth
            groupingDatePeriod={filter.grouping_date_period}
            isLoading={dynamic.refreshing}
            segments={segmentsOf(prefix, color)}
          />
        );
        return place === 0 ? card : <FurtherDown key={kind}>{card}</FurtherDown>;
      })}
    </FiguresScreen>
  );
}

const cards = [
  { kind: "ordered", prefix: "", color: "primary" },
  { kind: "delivered", prefix: "delivered_", color: "green" },
  { kind: "cancelled", prefix: "cancelled_", color: "yellow" },
  { kind: "returned", prefix: "returned_", color: "orange" },
  { kind: "purchase", prefix: "purchase_", color: "gray_1" },
] as const;

type Prefix = (typeof cards)[number]["prefix"];

/** `totals` come with the overview's answer, `previous_totals` with that of the dynamics. */
function useSegments(hasTotals: boolean, hasDynamic: boolean) {
  const currency = useTypeSelector(selectCurrencySymbol);
  const { from, to } = useTypeSelector(({ filters }) => filters.dashboard);
  const dashboard = useTypeSelector((state) => state.dashboard);
  const { charts, totals, previous_totals, dynamicBefore: before = dashboard } = dashboard;
  // Without dates of their own, the previous totals wait for the overview's.
  const hasPrevious = hasDynamic && (before !== dashboard || hasTotals);

  return (prefix: Prefix, color: ColorName): ChartSegment[] => {
    const isShare = prefix === "purchase_";
    const measures = [
      { measure: "price", title: isShare ? "%" : currency, unit: currency },
      { measure: "quantity", title: texts.quantity, unit: strings.unit },
      { measure: "count", title: texts.count, unit: strings.unit },
    ] as const;

    return measures.map(({ measure, title, ...own }) => {
      const key: DashboardChart = `${prefix}${measure}`;
      const { current_period, previous_period } = charts[key];
      const unit = isShare ? "%" : own.unit;
      return {
        key,
        title,
        charts: [
          {
            currentPeriod: current_period,
            previousPeriod: previous_period,
            color,
            matchColor: "gray_4",
            unit,
            formatValue: wholeNumber,
          },
        ],
        total: {
          currentPeriod: formatPeriod(from, to),
          previousPeriod: formatPeriod(before.previous_from, before.previous_to),
          currentValue: hasTotals ? wholeNumber(totals[`${key}_total`]) : undefined,
          previousValue: hasPrevious ? wholeNumber(previous_totals[`${key}_total`]) : undefined,
          unit,
        },
      };
    });
  };
}
