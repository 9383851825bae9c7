import type { ReactNode } from "react";
import { useTypeSelector } from "@/core/state";
import { toProductInAnalyticsField } from "@/data/analytics/averageOrTotalFields";
import type { ProductFigures, ProductInAnalytics } from "@/data/analytics/productAnalytics";
import { readNumber } from "@/kit/fields/cleanNumber";
import { type Column, ColumnFigures } from "@/kit/figures/ColumnFigures";
import { CustomText } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { maySetCostPrices } from "./maySetCostPrices";
import { ProductAnalyticsTags } from "./ProductAnalyticsTags";
import { formatFigure, isProductInAnalytics } from "./productFigure";

interface ProductInAnalyticsRowFieldsProps {
  /** A product, or the totals of the list. */
  data: ProductInAnalytics | ProductFigures;
}

/** The figures of a product or of the totals, in the columns that aren't hidden. */
export function ProductInAnalyticsRowFields({ data }: ProductInAnalyticsRowFieldsProps) {
  const product = isProductInAnalytics(data) ? data : undefined;
  const maySpecify = useTypeSelector(maySetCostPrices);
  const isAverage = useTypeSelector(({ filters }) => filters.productAnalytics.is_average);
  // The server is recalculating the figures with a new cost price.
  const costPriceIsChanging = useTypeSelector(
    ({ productAnalytics }) => !!product && productAnalytics.changedCostIds.includes(product.variant_id),
  );

  const figureIn = (column: Column<"productAnalytics">, currency: string): ReactNode => {
    if (column === "tags") {
      const { abcd_profit, abc_sales_volumes, xyz_analysis } = product ?? {};
      return <ProductAnalyticsTags abcd={abcd_profit} abc={abc_sales_volumes} xyz={xyz_analysis} />;
    }
    if (column === "fulfillment_strategies") {
      return product?.fulfillment_strategies.map((scheme) => scheme.toUpperCase()).join(", ");
    }
    const value = data[toProductInAnalyticsField(column, isAverage)];
    if (column === "cost_price" && costPriceIsChanging) return strings.productAnalytics.calculating;
    if (column !== "cost_price" || readNumber(value) !== 0) return formatFigure(column, value, currency);
    // 0 means that no cost price was entered.
    if (!maySpecify) return formatFigure(column, null, currency);
    return (
      <CustomText type="caption1" color="link">
        {strings.productAnalytics.specifyCost}
      </CustomText>
    );
  };

  return (
    <ColumnFigures
      table="productAnalytics"
      wide={wideColumns}
      without={product ? undefined : productColumns}
      figureIn={figureIn}
    />
  );
}

const wideColumns = ["marginality", "costs", "cost_price"] as const;
const productColumns = ["tags", "fulfillment_strategies"] as const;
