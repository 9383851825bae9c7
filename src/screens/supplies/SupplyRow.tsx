import { View } from "react-native";
import { useNow } from "@/core/hooks/useNow";
import { useTypeSelector } from "@/core/state";
import { salesChannelByIdSelector, siteCurrencySelector } from "@/data/dictionarySelectors";
import type { Supply } from "@/data/supplies/supplies";
import { SupplyStatuses, supplyStatusParams } from "@/data/supplies/supplyStatuses";
import { recordRow } from "@/kit/rows/recordRowStyles";
import { CustomText, NativeTouchable } from "@/kit/uiKitIndex";
import { getSymbol } from "@/texts/currency";
import { formatToDateTime, withUnit } from "@/texts/format";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { SupplyChannel } from "./SupplyChannel";
import { SupplyStatus } from "./SupplyStatus";
import { dateOf, getSupplyDateColor } from "./supplyState";

interface SupplyRowProps {
  item: Supply;
  onPress: (supply: Supply) => void;
}

export function SupplyRow({ item, onPress }: SupplyRowProps) {
  const { status, has_canceled_orders, created_at, number, sum, deliver_at, orders_count, sales_channel_id } = item;
  const currency = useTypeSelector(siteCurrencySelector);
  const channel = useTypeSelector((state) => salesChannelByIdSelector(state, sales_channel_id))?.title;
  const hasCancelled = has_canceled_orders && status === SupplyStatuses.NEW;
  const name = `№${number}`;
  const price = withUnit(Math.round(Number(sum)), currency && getSymbol(currency));
  const day = useNow(() => `${strings.supplies.supply}: ${dateOf(deliver_at)}`);
  const count = `${orders_count} ${strings.unit}`;
  const createdAt = useNow(() => formatToDateTime(created_at, true));
  const dayColor = useNow(() => getSupplyDateColor(item));

  return (
    <NativeTouchable
      onPress={() => onPress(item)}
      accessibilityLabel={spokenName(
        name,
        price,
        (supplyStatusParams[status] ?? supplyStatusParams.default).text,
        hasCancelled && strings.supplies.statuses.cancel,
        day,
        `${strings.orders}: ${count}`,
        channel,
        createdAt,
      )}
      style={recordRow.row}
    >
      <View style={recordRow.line}>
        <SupplyStatus status={status} hasCancelled={hasCancelled} />
        <CustomText type="caption1" color="secondaryText" style={recordRow.time}>
          {createdAt}
        </CustomText>
      </View>
      <View style={recordRow.line}>
        <CustomText type="body-medium">{name}</CustomText>
        <CustomText type="body-medium">{price}</CustomText>
      </View>
      <CustomText type="body-medium" color={dayColor}>
        {day}
      </CustomText>
      <CustomText type="caption1">
        <CustomText type="caption1" color="secondaryText">{`${strings.orders}: `}</CustomText>
        {count}
      </CustomText>
      <SupplyChannel id={sales_channel_id} />
    </NativeTouchable>
  );
}
