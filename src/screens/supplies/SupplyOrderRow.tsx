import { StyleSheet, View } from "react-native";
import type { Product } from "@/data/catalogue/product";
import { ordersStatusParams } from "@/data/orders/marketplaceStatuses";
import type { Order, OrderLine } from "@/data/orders/order";
import { ProductPicture } from "@/kit/basics/ProductPicture";
import { readNumber } from "@/kit/fields/cleanNumber";
import { Status } from "@/kit/sharedComponentsIndex";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { totalOf } from "../orders/orderTexts";
import { isCancelled } from "./supplyState";

interface SupplyOrderRowProps {
  order: Order;
  /** The products of the supply's orders, as far as they are loaded. */
  products: readonly Product[];
  onPress: () => void;
  onProducts: () => void;
  onMenu?: () => void;
}

/** A supply's order, with pictures of its products and the menu of its documents. */
export function SupplyOrderRow({ order, products, onPress, onProducts, onMenu }: SupplyOrderRowProps) {
  const { number, external_id, external_status, order_lines = [] } = order;
  const name = `№${number}`;
  const entries = order_lines.map((line) => entryOf(line, products));
  const isOut = entries.some((entry) => entry.isOut);
  const departure = `№ ${strings.supplies.departure}: ${external_id ?? "-"}`;
  const total = totalOf(order);

  return (
    <View style={styles.row}>
      <NativeTouchable
        onPress={onPress}
        accessibilityLabel={spokenName(
          name,
          departure,
          external_status?.title,
          `${strings.sortTotalField}: ${total}`,
          isOut && strings.supplies.outOfStock,
        )}
        style={styles.order}
      >
        {!!external_status?.title && (
          <View style={styles.status}>
            <Status
              text={external_status.title}
              {...(ordersStatusParams[external_status.permalink] ?? ordersStatusParams.default)}
            />
          </View>
        )}
        <CustomText type="body-medium">{name}</CustomText>
        <CustomText type="caption1">{departure}</CustomText>
        <CustomText type="caption1">
          <CustomText type="caption1" color="secondaryText">{`${strings.sortTotalField}: `}</CustomText>
          {total}
        </CustomText>
        {isOut && (
          <CustomText type="caption1" color="danger">
            {strings.supplies.outOfStock}
          </CustomText>
        )}
      </NativeTouchable>
      {entries.length > 0 && (
        <NativeTouchable
          onPress={onProducts}
          accessibilityLabel={spokenName(`${strings.products}: ${entries.length}`, name)}
          style={styles.products}
        >
          {entries.slice(0, CELLS).map(({ id, picture, isOut }, index) => (
            <View key={id} style={[styles.cell, isOut && styles.out]}>
              {index === CELLS - 1 ? (
                <CustomText type="caption1" color={isOut ? "danger" : "text"} allowFontScaling={false}>
                  {`+${entries.length - index}`}
                </CustomText>
              ) : (
                <ProductPicture source={picture} size={40} />
              )}
            </View>
          ))}
        </NativeTouchable>
      )}
      {!isCancelled(order) && (
        <NativeTouchable
          onPress={onMenu}
          disabled={!onMenu}
          accessibilityLabel={spokenName(strings.spoken.menu, name)}
          style={styles.menu}
        >
          <TarveloIcon name="dot-horizon" size={24} color={onMenu ? colors.secondaryText : colors.border} />
        </NativeTouchable>
      )}
    </View>
  );
}

/** The last cell shows the number of further products. */
const CELLS = 6;

function entryOf({ id, product_id, variant_id }: OrderLine, products: readonly Product[]) {
  const product = products.find((one) => one.id === product_id);
  const variant = product?.variants.find((one) => one.id === variant_id);
  return { id, picture: product?.images[0]?.medium_url, isOut: readNumber(variant?.quantity) === 0 };
}

const styles = StyleSheet.create({
  row: { borderTopWidth: 1, borderColor: colors.border },
  order: { gap: 4, paddingLeft: 16, paddingRight: 56, paddingVertical: 10 },
  status: { flexDirection: "row" },
  products: { flexDirection: "row", gap: 8, paddingHorizontal: 16, paddingBottom: 12 },
  cell: {
    width: 42,
    height: 42,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 6,
    borderColor: colors.gray_4,
  },
  out: { borderColor: colors.red },
  menu: {
    position: "absolute",
    top: 0,
    right: 4,
    width: 48,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
  },
});
