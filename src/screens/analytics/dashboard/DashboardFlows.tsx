/*
 * Turns the dashboard's transactions into two cards, income and expenses. Both get a function from
 * `useFlowFigure` that maps a kind of amount to its value, unit and trend, and use it for the
 * total as well as for the breakdown. `FlowCard` then draws either a collapsible card or, without
 * a breakdown, a plain one.
 */
import { selectCurrencySymbol } from "@/core/session/accounts";
import { useTypeSelector } from "@/core/state";
import type { Dashboard, Transactions } from "@/data/analytics/dashboard";
import type { BaseItemProps } from "@/kit/figures/MemoizedBaseItem";
import { CollapsibleCard, SummaryCard } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { wholeNumber } from "../wholeNumber";
import { lacksCostPrices } from "./lacksCostPrices";

const texts = strings.dashboard;

interface FlowsProps {
  /** Undefined until it is loaded. */
  dashboard?: Dashboard;
  /** Without marketplaces there is no breakdown to show. */
  isOnlySite: boolean;
}

export function DashboardIncome({ dashboard, isOnlySite }: FlowsProps) {
  const figure = useFlowFigure(dashboard?.transactions);
  const items = dashboardSaleItems.map((kind) => ({ title: { text: texts.sale[kind] }, ...figure(kind) }));
  return <FlowCard texts={texts.sale} summary={figure("total_sale")} items={isOnlySite ? undefined : items} />;
}

/** Sorted by amount, the largest first. */
export function DashboardExpenses({ dashboard, isOnlySite }: FlowsProps) {
  // `true` inverts the colours of the trends, because higher expenses are bad news.
  const figure = useFlowFigure(dashboard?.transactions, true);
  const warning = dashboard && lacksCostPrices(dashboard);
  // `map` makes a new array, so sorting in place leaves the constant alone. With 200 for
  // `cost_price`, 500 for `commission` and nothing else, the order is `commission`, `cost_price`,
  // then the rest as listed, since the sort is stable. Before loading every value counts as 0 and
  // the listed order stays.
  const items = dashboardCostItems
    .map((kind) => ({
      title: {
        text: texts.costs[kind],
        ...(kind === "cost_price" && warning && { icon: "alert-circle-outline" as const, color: colors.orange }),
      },
      ...figure(kind),
    }))
    .sort((one, other) => Number(other.value ?? 0) - Number(one.value ?? 0));
  const summary = figure("total_main_with_additional_costs");
  return <FlowCard texts={texts.costs} summary={summary} items={isOnlySite ? undefined : items} />;
}

const dashboardSaleItems = ["price", "compensation"] as const;
/**
 * A kind added here needs a text in `texts.costs` and, in the transactions, both its own field and
 * one ending in `_trend`.
 */
const dashboardCostItems = [
  "cost_price",
  "commission",
  "acquiring",
  "logistic",
  "promotion",
  "fulfillment",
  "penalties",
  "unknown",
] as const;

type Flow = (typeof dashboardSaleItems)[number] | (typeof dashboardCostItems)[number] | Total;
type Total = "total_sale" | "total_main_with_additional_costs";

/**
 * Value and trend are undefined until the transactions are loaded; after that a missing amount
 * becomes 0. This keeps "not known yet" apart from "nothing". The kind `price` reads `price` and
 * `price_trend`.
 */
function useFlowFigure(transactions?: Transactions, isRiseBad = false) {
  const unit = useTypeSelector(selectCurrencySymbol);
  return (kind: Flow) => ({
    value: transactions && (transactions[kind] ?? 0),
    formatValue: wholeNumber,
    unit,
    trend: transactions && { value: transactions[`${kind}_trend`], invertColor: isRiseBad },
  });
}

interface FlowCardProps {
  texts: typeof texts.sale | typeof texts.costs;
  summary: BaseItemProps;
  items?: Parameters<typeof CollapsibleCard>[0]["items"];
}

/**
 * An undefined `items` selects the plain card. An empty array would still be truthy and give a
 * collapsible card with nothing in it.
 */
const FlowCard = ({ texts: { title, tooltip }, summary, items }: FlowCardProps) =>
  items ? (
    <CollapsibleCard title={title} tooltip={tooltip} summary={summary} items={items} />
  ) : (
    <SummaryCard title={{ text: title, tooltip }} segments={[{ items: [summary] }]} />
  );
