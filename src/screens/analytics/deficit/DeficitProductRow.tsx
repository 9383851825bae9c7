/*
 * Lays out a product's picture, title, labelled figures and channels in one touchable row. The
 * figures pass through `readNumber` before they are shown: the counts by way of `pieces`, which
 * puts 0 for a missing one, and the forecast directly, because there a missing number has a text
 * of its own.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { DeficitProduct } from "@/data/analytics/deficitProducts";
import type { Decimal } from "@/data/orders/order";
import { ProductPicture } from "@/kit/basics/ProductPicture";
import { readNumber } from "@/kit/fields/cleanNumber";
import { CustomText, NativeTouchable } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { ChannelsLine } from "../ChannelsLine";

const texts = strings.deficitProducts;

interface Props {
  item: DeficitProduct;
  /**
   * Gets the whole item, so one function can serve all rows of a list.
   */
  onPress: (item: DeficitProduct) => void;
}

/** A product's stock, and how many days it will last. */
export function DeficitProductRow({ item, onPress }: Props) {
  const { image, title, fbo_quantity, quantity, sales_count, products_deficit_forecast } = item;
  // A forecast of 0 and one that gives no number are both falsy, and both show the red text
  // instead of a number of days. A forecast of 12 is shown as 12 days.
  const days = readNumber(products_deficit_forecast);
  return (
    <NativeTouchable onPress={() => onPress(item)} style={styles.row}>
      <ProductPicture source={image} />
      <View style={styles.texts}>
        <CustomText type="body-medium">{title}</CustomText>
        <Line label={texts.remainsFBO}>{pieces(fbo_quantity)}</Line>
        <Line label={texts.remainsFBS}>{pieces(quantity)}</Line>
        <Line label={texts.sales30days}>{pieces(sales_count)}</Line>
        <Line label={texts.forecast}>
          {days ? (
            `${texts.row.enoughFor} ${days} ${strings.shortDay}`
          ) : (
            <CustomText type="caption1" color="danger">
              {texts.row.ended}
            </CustomText>
          )}
        </Line>
        <ChannelsLine ids={item.sales_channel_ids} short />
      </View>
    </NativeTouchable>
  );
}

/**
 * `??` replaces only a missing number, so a null that can't be read appears as 0 rather than as an
 * empty figure.
 */
const pieces = (count: Decimal | null) => `${readNumber(count) ?? 0} ${strings.unit}`;

/**
 * The label is nested in the same text as the value, so the two wrap together as one paragraph.
 * The children must therefore be a string or another text, like the red one above.
 */
const Line = ({ label, children }: { label: string; children: ReactNode }) => (
  <CustomText type="caption1">
    <CustomText type="caption1" color="secondaryText">{`${label}: `}</CustomText>
    {children}
  </CustomText>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
    backgroundColor: colors.screenBackground,
  },
  texts: { flex: 1, gap: 4 },
});
