/*
 * Shows the order totals as one card with a segment for each measure, and the same outcomes listed
 * in each segment. The name of the field in `totals` is put together from the measure and the
 * outcome, so the keys in both lists must match the fields of `OrderTotals`.
 */
import { selectCurrencySymbol } from "@/core/session/accounts";
import { useTypeSelector } from "@/core/state";
import type { OrderTotals } from "@/data/analytics/dashboard";
import { SummaryCard } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";
import { wholeNumber } from "../wholeNumber";

const texts = strings.dashboard.keyIndicators;

/** Orders by outcome (delivered, cancelled and so on), in money, pieces or orders. */
export function DashboardIndicators({ totals }: { totals?: OrderTotals }) {
  const currency = useTypeSelector(selectCurrencySymbol);
  const measures = [
    { key: "price", title: currency, unit: currency },
    { key: "quantity", title: texts.quantity, unit: strings.unit },
    { key: "count", title: texts.count, unit: strings.unit },
  ] as const;

  return (
    <SummaryCard
      title={{ text: texts.title, tooltip: texts.tooltip }}
      segmentsFullWidth
      segments={measures.map(({ key, title, unit }) => ({
        key,
        title,
        items: dashboardIndicatorKinds.map((kind) => {
          // `ordered` has no prefix: with `price` it reads `price_total`, while `delivered` with
          // `quantity` reads `delivered_quantity_total`. The trend adds `_trend` to the same name.
          // `as const` keeps the literal types, so a wrong name fails to compile.
          const field = kind === "ordered" ? (`${key}_total` as const) : (`${kind}_${key}_total` as const);
          return {
            title: texts[kind].text,
            value: totals && (totals[field] ?? 0),
            formatValue: wholeNumber,
            unit: kind === "purchase" ? "%" : unit,
            trend: totals && {
              value: totals[`${field}_trend`],
              invertColor: kind === "cancelled" || kind === "returned",
            },
          };
        }),
      }))}
    />
  );
}

/**
 * The order here is the order of the rows. `purchase` is shown in per cent in every segment.
 */
const dashboardIndicatorKinds = ["ordered", "delivered", "cancelled", "returned", "purchase"] as const;
