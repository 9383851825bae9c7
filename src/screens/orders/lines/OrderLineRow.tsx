import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import { selectCurrentAccount } from "@/core/session/accounts";
import { useTypeSelector } from "@/core/state";
import { INFINITY_SYMBOL } from "@/data/catalogue/infinitySymbol";
import type { Product, Variant } from "@/data/catalogue/product";
import { unitByIdSelector } from "@/data/dictionarySelectors";
import type { OrderLine } from "@/data/orders/order";
import { readNumber } from "@/kit/fields/cleanNumber";
import { CustomText, NativeTouchable } from "@/kit/uiKitIndex";
import { getSymbol } from "@/texts/currency";
import { withUnit } from "@/texts/format";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import markingComplete from "../../../../assets/marking/complite.png";
import markingMissing from "../../../../assets/marking/request.png";
import { LoadingImage } from "./LoadingImage";

interface OrderLineRowProps {
  item: OrderLine;
  /** The line's index in the order. */
  index: number;
  /** The loaded products and bundles of the order. */
  products: readonly Product[];
  /** The product or variant was deleted. */
  isGone?: boolean;
  currencyCode?: string;
  onLineClick: (line: OrderLine, product?: Product, bundle?: Product) => void;
}

/** The usual height of a row, for lists that render only the visible ones. */
export const LINE_HEIGHT = 112;

/** A line of an order: product, price, quantity and stock. */
export function OrderLineRow({ item, index, products, isGone = false, currencyCode, onLineClick }: OrderLineRowProps) {
  const { title, sku, sale_price, requires_marking, marking_codes, comment } = item;
  const quantity = readNumber(item.quantity);
  const reservedQuantity = readNumber(item.reserved_quantity);
  const product = products.find(({ id }) => id === item.product_id);
  const bundle = products.find(({ id }) => id === item.bundle_id);
  const variant = product?.variants.find(({ id }) => id === item.variant_id);
  const unit = useTypeSelector((state) => unitByIdSelector(state, product?.unit ?? ""))?.title ?? "";
  const hasComments = useTypeSelector(selectCurrentAccount)?.order_line_comments_enabled;
  const price = withUnit(sale_price, getSymbol(currencyCode));
  const stock = variant && stockOf(variant, unit);
  const reserved = !!reservedQuantity && `${strings.reserved}: ${reservedQuantity} ${unit}`;
  const marked = `${strings.marking_code}: ${marking_codes?.length ?? 0}`;

  return (
    <NativeTouchable
      onPress={() => onLineClick(item, product, bundle)}
      accessibilityLabel={spokenName(
        title,
        `${price} x${quantity}`,
        isGone && strings.texts.productOrVariantWasDelete,
        `${strings.itemId}: ${sku || "-"}`,
        stock,
        variant && !!item.bundle_id && strings.fromBundle,
        reserved,
        requires_marking && marked,
        hasComments && comment,
      )}
      style={styles.row}
    >
      <CustomText type="caption1" color="secondaryText" style={styles.place}>
        {index + 1}
      </CustomText>
      <LoadingImage variant={variant} product={product} />
      <View style={styles.texts}>
        <CustomText>{title}</CustomText>
        {isGone && (
          <CustomText type="caption1" color="danger">
            {strings.texts.productOrVariantWasDelete}
          </CustomText>
        )}
        <View style={styles.line}>
          <CustomText type="caption1" color="secondaryText" style={styles.shrinking}>
            {`${strings.itemId}: ${sku || "-"}`}
          </CustomText>
          <View style={styles.price}>
            <CustomText type="body-medium">{price}</CustomText>
            <CustomText type="caption1" style={styles.chip}>{`x${quantity}`}</CustomText>
          </View>
        </View>
        {variant && (
          <View style={styles.line}>
            <CustomText type="caption1" color={readNumber(variant.quantity) === 0 ? "danger" : "secondaryText"}>
              {stock}
            </CustomText>
            {!!item.bundle_id && (
              <CustomText type="caption1" color="secondaryText">
                {strings.fromBundle}
              </CustomText>
            )}
          </View>
        )}
        {(reserved || requires_marking) && (
          <View style={styles.line}>
            {reserved && (
              <CustomText type="caption1" color="secondaryText">
                {reserved}
              </CustomText>
            )}
            {requires_marking && (
              <Image
                source={marking_codes?.length === quantity ? markingComplete : markingMissing}
                style={styles.marking}
              />
            )}
          </View>
        )}
        {hasComments && !!comment && (
          <CustomText type="caption1" numberOfLines={1}>
            {`${strings.comment}: ${comment}`}
          </CustomText>
        )}
      </View>
    </NativeTouchable>
  );
}

const stockOf = ({ quantity }: Variant, unit: string) =>
  `${strings.quantityAlt}: ${readNumber(quantity) ?? INFINITY_SYMBOL} ${unit}`;

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.screenBackground,
  },
  place: { minWidth: 16, textAlign: "center" },
  texts: { flex: 1, gap: 4 },
  line: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 8,
    rowGap: 4,
  },
  shrinking: { flexShrink: 1 },
  price: { flexDirection: "row", alignItems: "center", gap: 6, marginLeft: "auto" },
  chip: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    overflow: "hidden",
    backgroundColor: colors.gray_7,
  },
  marking: { width: 16, height: 16 },
});
