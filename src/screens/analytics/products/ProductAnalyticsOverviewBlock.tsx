/*
 * Shows two counts in a summary card: the products in the selected period and those of them with
 * sales.
 */
import { SummaryCard } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";
import { wholeNumber } from "../wholeNumber";

const { productCount, forSelectedPeriod, withSales } = strings.productAnalytics;

interface Props {
  /** Undefined until it is loaded. */
  data?: { count_statistics: { count_total: number; count_sales_total: number } };
}

export function ProductAnalyticsOverviewBlock({ data }: Props) {
  // Spread into both items, so that they share one format and unit. While data is undefined the
  // optional chaining passes undefined as the value, not 0.
  const figure = { formatValue: wholeNumber, unit: strings.unit };
  return (
    <SummaryCard
      title={productCount}
      segments={[
        {
          items: [
            { title: forSelectedPeriod, value: data?.count_statistics.count_total, ...figure },
            { title: withSales, value: data?.count_statistics.count_sales_total, ...figure },
          ],
        },
      ]}
    />
  );
}
