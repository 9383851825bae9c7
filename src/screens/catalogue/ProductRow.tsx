import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useTypeSelector } from "@/core/state";
import { INFINITY_SYMBOL } from "@/data/catalogue/infinitySymbol";
import { unitByIdSelector } from "@/data/dictionarySelectors";
import { ProductPicture } from "@/kit/basics/ProductPicture";
import { readNumber } from "@/kit/fields/cleanNumber";
import { Status } from "@/kit/sharedComponentsIndex";
import { CustomText, NativeTouchable } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors, redesignColors } from "@/theme/palettes";

export interface ProductRowProps {
  /** The last line shows the quantity in the bundle for "bundle", and the item id for "product". */
  cardType?: "product" | "bundle";
  title?: string;
  itemId?: string | null;
  /** The stock. Missing or null means unlimited. */
  quantity?: number | string | null;
  quantityInProduct?: number | string;
  /** The unit of both quantities. */
  unitKey?: string;
  price?: number | string | null;
  /** The currency's sign. */
  symbol?: string;
  /** Null shows the placeholder of a product without pictures. */
  imageUrl?: string | null;
  /** Without it no picture is shown. */
  styleForImage?: { contentFit?: "cover" | "contain" };
  /** Not shown on the store's site. */
  isHidden?: boolean;
  /** It is being dragged. */
  isActive?: boolean;
  disabled?: boolean;
  onPress?: () => void;
  onLongPress?: () => void;
  /** See `DraggableRow`. */
  movable?: object;
  leftComponent?: ReactNode;
  rightComponent?: ReactNode;
  statusParams?: { text: string; textColor?: string; backgroundColor: string };
  withQuantity?: boolean;
}

/** A row with a product, one of its variants or a component of a bundle. */
export function ProductRow({
  cardType = "product",
  title,
  itemId,
  quantity,
  quantityInProduct,
  unitKey = "",
  price,
  symbol,
  imageUrl,
  styleForImage,
  isHidden = false,
  isActive = false,
  disabled = false,
  onPress,
  onLongPress,
  movable,
  leftComponent,
  rightComponent,
  statusParams,
  withQuantity = true,
}: ProductRowProps) {
  const unit = useTypeSelector((state) => unitByIdSelector(state, unitKey)?.title) ?? "";
  const stock = readNumber(quantity);
  const lastLine =
    cardType === "bundle"
      ? `${strings.inBundle}: ${readNumber(quantityInProduct) ?? NOTHING} ${unit}`
      : `${strings.itemId}: ${itemId || NOTHING}`;

  return (
    <View style={[styles.row, isActive && styles.active]}>
      {leftComponent ?? <View style={styles.edge} />}
      <NativeTouchable
        onPress={onPress}
        onLongPress={onLongPress}
        disabled={disabled || !(onPress || onLongPress)}
        {...movable}
        style={styles.product}
      >
        {imageUrl !== undefined && styleForImage && <ProductPicture source={imageUrl} {...styleForImage} />}
        <View style={styles.texts}>
          {statusParams && <Status {...statusParams} />}
          <CustomText color={isHidden ? "secondaryText" : "text"}>{title}</CustomText>
          <View style={styles.figures}>
            {withQuantity && (
              <CustomText type="caption1" color={stock === 0 ? "danger" : "secondaryText"} style={styles.stock}>
                {`${strings.quantityAlt}: ${stock ?? INFINITY_SYMBOL} ${unit}`}
              </CustomText>
            )}
            <CustomText type={isHidden ? "body" : "body-medium"} style={isHidden ? styles.hiddenPrice : styles.price}>
              {`${price ?? NOTHING} ${symbol ?? ""}`}
            </CustomText>
          </View>
          <CustomText type="caption1" color="secondaryText">
            {lastLine}
          </CustomText>
        </View>
      </NativeTouchable>
      {rightComponent ?? <View style={styles.edge} />}
    </View>
  );
}

const NOTHING = " -";

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    borderBottomWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.screenBackground,
  },
  active: { opacity: 0.4 },
  edge: { width: 12 },
  product: { flex: 1, flexDirection: "row", alignItems: "center", gap: 12, paddingVertical: 10, paddingHorizontal: 4 },
  texts: { flex: 1, gap: 4 },
  figures: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: 12 },
  stock: { flexShrink: 1 },
  price: { marginLeft: "auto", color: redesignColors.accentColor },
  hiddenPrice: { marginLeft: "auto", color: colors.secondaryText },
});
