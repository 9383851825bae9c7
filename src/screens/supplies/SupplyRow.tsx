import { View } from "react-native";
import { useTypeSelector } from "@/core/state";
import { siteCurrenciesSelector } from "@/data/dictionarySelectors";
import type { Supply } from "@/data/supplies/supplies";
import { SupplyStatuses } from "@/data/supplies/supplyStatuses";
import { recordRow } from "@/kit/rows/recordRowStyles";
import { CustomText, NativeTouchable } from "@/kit/uiKitIndex";
import { getSymbol } from "@/texts/currency";
import { formatToDateTime } from "@/texts/format";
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
  const currency = useTypeSelector((state) => siteCurrenciesSelector(state)[0]?.code) ?? "RUR";

  return (
    <NativeTouchable onPress={() => onPress(item)} style={recordRow.row}>
      <View style={recordRow.line}>
        <SupplyStatus status={status} hasCancelled={has_canceled_orders && status === SupplyStatuses.NEW} />
        <CustomText type="caption1" color="secondaryText" style={recordRow.time}>
          {formatToDateTime(created_at, true)}
        </CustomText>
      </View>
      <View style={recordRow.line}>
        <CustomText type="body-medium">{`№${number}`}</CustomText>
        <CustomText type="body-medium">{`${Math.round(Number(sum))} ${getSymbol(currency)}`}</CustomText>
      </View>
      <CustomText type="body-medium" color={getSupplyDateColor(item)}>
        {`${strings.supplies.supply}: ${dateOf(deliver_at)}`}
      </CustomText>
      <CustomText type="caption1">
        <CustomText type="caption1" color="secondaryText">{`${strings.orders}: `}</CustomText>
        {`${orders_count} ${strings.unit}`}
      </CustomText>
      <SupplyChannel id={sales_channel_id} />
    </NativeTouchable>
  );
}
