import { StyleSheet, View } from "react-native";
import { useNow } from "@/core/hooks/useNow";
import { type RootState, useTypeSelector } from "@/core/state";
import { customStatusByIdSelector, salesChannelByIdSelector } from "@/data/dictionarySelectors";
import type { Order } from "@/data/orders/order";
import { statuses, statusesColors } from "@/data/orders/orderStatuses";
import { recordRow } from "@/kit/rows/recordRowStyles";
import { SalesChannelsThumb, Status } from "@/kit/sharedComponentsIndex";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { formatToDateTime } from "@/texts/format";
import { personName } from "@/texts/personName";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { deliveryTime, totalOf } from "./orderTexts";

interface Props {
  item: Order;
  onPress: (order: Order) => void;
  /** Adds a button that removes the order. */
  onDelete?: (order: Order) => void;
}

/** A row of the orders list. Long texts wrap: cutting them would cost as much time while scrolling. */
export function OrderRow({ item, onPress, onDelete }: Props) {
  const source = useTypeSelector((state) => sourceOf(state, item));
  const status = useOrderStatus(item);
  const isPaid = item.financial_status === "paid";
  const number = `№${item.number}`;
  const total = totalOf(item);
  const createdAt = useNow(() => formatToDateTime(item.created_at, true));
  const delivery = useNow(() => deliveryTime(item));

  const row = (
    <NativeTouchable
      onPress={() => onPress(item)}
      accessibilityLabel={spokenName(
        number,
        total,
        status?.text,
        isPaid && strings.statuses.paid,
        delivery && `${strings.delivery}: ${delivery}`,
        source,
        createdAt,
      )}
      style={recordRow.row}
    >
      <View style={recordRow.line}>
        <View style={styles.statuses}>
          {status && <Status {...status} containerStyle={styles.status} />}
          {isPaid && <Status text={strings.statuses.paid} backgroundColor={colors.green} />}
        </View>
        <CustomText type="caption1" color="secondaryText" style={recordRow.time}>
          {createdAt}
        </CustomText>
      </View>
      <View style={recordRow.line}>
        <CustomText type="body-medium">{number}</CustomText>
        <CustomText type="body-medium">{total}</CustomText>
      </View>
      {delivery && (
        <CustomText type="caption1">
          <CustomText type="caption1" color="secondaryText">{`${strings.delivery}: `}</CustomText>
          {delivery}
        </CustomText>
      )}
      <View style={styles.channel}>
        <SalesChannelsThumb keys={[item.external_service || "site"]} />
        <CustomText type="caption1" style={styles.name}>
          {source}
        </CustomText>
      </View>
    </NativeTouchable>
  );
  if (!onDelete) return row;

  return (
    <View>
      {row}
      <NativeTouchable
        onPress={() => onDelete(item)}
        accessibilityLabel={`${strings.buttons.delete} ${number}`}
        style={styles.delete}
      >
        <TarveloIcon name="delete" size={24} color={colors.secondaryText} />
      </NativeTouchable>
    </View>
  );
}

/** The name of the sales channel or, if there is none, of the recipient. */
function sourceOf(state: RootState, { sales_channel_id, shipping_address }: Order) {
  const { isLoaded, failure } = state.salesChannels;
  // Empty until the sales channels are loaded, so that no name is replaced a moment later.
  if (sales_channel_id && !isLoaded && !failure) return "";
  const channel = sales_channel_id && salesChannelByIdSelector(state, sales_channel_id)?.title;
  return channel || (shipping_address && personName(shipping_address));
}

/** The order's status. Until the store's statuses are loaded, the default titles and colours are used. */
function useOrderStatus({ custom_status }: Order) {
  const permalink = custom_status?.permalink ?? "";
  // Selected as two strings: most stores keep the usual ones, and their rows don't render again once these are loaded.
  const text = useTypeSelector((state) => customStatusByIdSelector(state, permalink)?.title ?? statuses[permalink]);
  const color = useTypeSelector(
    (state) => customStatusByIdSelector(state, permalink)?.color ?? statusesColors[permalink],
  );
  return text ? { text, backgroundColor: color ?? colors.gray_2 } : undefined;
}

const styles = StyleSheet.create({
  // Half of the screen without the margin.
  statuses: { flexShrink: 1, maxWidth: "54%", flexDirection: "row", flexWrap: "wrap", gap: 4 },
  status: { maxWidth: "100%" },
  delete: {
    position: "absolute",
    right: 4,
    bottom: 0,
    width: 48,
    height: 48,
    alignItems: "center",
    justifyContent: "center",
  },
  channel: { flexDirection: "row", alignItems: "center", gap: 4 },
  name: { flexShrink: 1, minWidth: 0 },
});
