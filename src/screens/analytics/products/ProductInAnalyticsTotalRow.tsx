import { ActivityIndicator, StyleSheet, View } from "react-native";
import { selectCurrencySymbol } from "@/core/session/accounts";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import type { ProductAnalyticsTotals } from "@/data/analytics/productAnalytics";
import { setProductAnalyticsFilter } from "@/data/filters/filters";
import { ProductAnalyticsSort } from "@/data/filters/productAnalyticsFilter";
import { SortTypes } from "@/data/lists/sortTypes";
import { Collapsible } from "@/kit/basics/Collapsible";
import { NotificationRow } from "@/kit/sharedComponentsIndex";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { costPriceNotice } from "./costPriceNotice";
import { maySetCostPrices } from "./maySetCostPrices";
import { ProductInAnalyticsRowFields } from "./ProductInAnalyticsRowFields";

const { text, tooltip } = strings.productAnalytics.total;

interface Props {
  /** Null until it is loaded. */
  data: ProductAnalyticsTotals | null;
  /** Figures of an earlier filter are faded. */
  isCurrent: boolean;
  expanded: boolean;
  onChange: (isExpanded: boolean) => void;
}

/** The totals of the list, which a press expands. */
export function ProductInAnalyticsTotalRow({ data, isCurrent, expanded, onChange }: Props) {
  const dispatch = useAppDispatch();
  const currency = useTypeSelector(selectCurrencySymbol);
  const mayFillOut = useTypeSelector(maySetCostPrices);
  const toggle = () => onChange(!expanded);
  const fillOut = () => {
    onChange(false);
    dispatch(setProductAnalyticsFilter({ sort_by: ProductAnalyticsSort.COST_PRICE_TOTAL, order: SortTypes.ASC }));
  };

  return (
    <View style={styles.row}>
      {/* Screen readers use the arrow: if the whole row were one button, its tooltip would be out of their reach. */}
      <NativeTouchable onPress={toggle} accessible={false} accessibilityRole="none" tabIndex={-1} style={styles.header}>
        <CustomText type="body-medium" tooltip={{ title: tooltip.title, text: tooltip.text(currency) }}>
          {text}
        </CustomText>
        <NativeTouchable onPress={toggle} accessibilityLabel={text} accessibilityState={{ expanded }} hitSlop={12}>
          <TarveloIcon name={expanded ? "caret-up-16px" : "caret-down-16px"} size={20} color={colors.link} />
        </NativeTouchable>
      </NativeTouchable>
      <Collapsible isOpen={expanded}>
        {data ? (
          <View style={[styles.body, !isCurrent && styles.old]}>
            {data.price_statistics_with_filters > 0 && (
              <NotificationRow item={costPriceNotice(data.price_statistics_with_filters, mayFillOut && fillOut)} />
            )}
            <ProductInAnalyticsRowFields data={data.totals} />
          </View>
        ) : (
          <ActivityIndicator size="small" color={colors.loader} style={styles.body} />
        )}
      </Collapsible>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { borderBottomWidth: 1, borderBottomColor: colors.border, backgroundColor: colors.blue_3 },
  header: {
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 12,
    paddingHorizontal: 16,
  },
  body: { gap: 4, paddingHorizontal: 16, paddingBottom: 12 },
  old: { opacity: 0.4 },
});
