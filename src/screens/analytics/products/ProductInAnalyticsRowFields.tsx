import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { selectCurrencySymbol } from "@/core/accounts";
import { useTypeSelector } from "@/core/state";
import { toProductInAnalyticsField } from "@/data/analytics/averageOrTotalFields";
import type { ProductFigures, ProductInAnalytics } from "@/data/analytics/productAnalytics";
import { ColumnField } from "@/kit/figures/ColumnField";
import { type Column, ColumnFigures } from "@/kit/figures/ColumnFigures";
import { CustomText } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { maySetCostPrices } from "./maySetCostPrices";
import { ProductAnalyticsTags } from "./ProductAnalyticsTags";
import { type FigureColumn, formatFigure, isProductInAnalytics } from "./productFigure";

interface ProductInAnalyticsRowFieldsProps {
  /** A product, or the totals of all. */
  data: ProductInAnalytics | ProductFigures;
  style?: StyleProp<ViewStyle>;
}

/** The figures that the user has left switched on. */
export function ProductInAnalyticsRowFields({ data, style }: ProductInAnalyticsRowFieldsProps) {
  const isAverage = useTypeSelector(({ filters }) => filters.productAnalytics.is_average);
  const costPriceIsChanging = useTypeSelector(
    ({ productAnalytics }) => isProductInAnalytics(data) && productAnalytics.changedCostIds.includes(data.variant_id),
  );

  const renderColumn = (name: Column<"productAnalytics">): ReactNode => {
    if (name === "tags") return isProductInAnalytics(data) && <ProductInAnalyticsRowFieldTags product={data} />;
    if (name === "fulfillment_strategies") {
      const schemes = isProductInAnalytics(data) ? data.fulfillment_strategies : [];
      return <Field name={name}>{schemes.map((scheme) => scheme.toUpperCase()).join(", ")}</Field>;
    }
    const value = data[toProductInAnalyticsField(name, isAverage)];
    return <ProductInAnalyticsRowField name={name} value={value} costPriceIsChanging={costPriceIsChanging} />;
  };

  return (
    <View style={style}>
      <ColumnFigures
        table="productAnalytics"
        wide={wideColumns}
        without={isProductInAnalytics(data) ? undefined : productColumns}
        renderColumn={renderColumn}
      />
    </View>
  );
}

interface ProductInAnalyticsRowFieldProps {
  name: FigureColumn;
  value: string | number | null | undefined;
  /** The store is working the figures out anew. */
  costPriceIsChanging: boolean;
}

export function ProductInAnalyticsRowField({ name, value, costPriceIsChanging }: ProductInAnalyticsRowFieldProps) {
  const currency = useTypeSelector(selectCurrencySymbol);
  const maySpecify = useTypeSelector(maySetCostPrices);
  if (name === "cost_price" && costPriceIsChanging) {
    return <Field name={name}>{strings.productAnalytics.calculating}</Field>;
  }
  if (name === "cost_price" && value === 0) {
    // Nobody has entered it: that isn't a price of nothing.
    if (!maySpecify) return <Field name={name}>{formatFigure(name, null, currency)}</Field>;
    return (
      <Field name={name}>
        <CustomText type="caption1" color="link">
          {strings.productAnalytics.specifyCost}
        </CustomText>
      </Field>
    );
  }
  return <Field name={name}>{formatFigure(name, value, currency)}</Field>;
}

export const ProductInAnalyticsRowFieldTags = ({ product }: { product: ProductInAnalytics }) => (
  <Field name="tags">
    <ProductAnalyticsTags abcd={product.abcd_profit} abc={product.abc_sales_volumes} xyz={product.xyz_analysis} />
  </Field>
);

const Field = ({ name, children }: { name: Column<"productAnalytics">; children: ReactNode }) => (
  <ColumnField table="productAnalytics" column={name}>
    {children}
  </ColumnField>
);

const wideColumns = ["marginality", "costs", "cost_price"] as const;
const productColumns = ["tags", "fulfillment_strategies"] as const;
