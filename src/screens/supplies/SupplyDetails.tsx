import { StyleSheet, View } from "react-native";
import { useNow } from "@/core/hooks/useNow";
import { useTypeSelector } from "@/core/state";
import { salesChannelByIdSelector } from "@/data/dictionarySelectors";
import type { Supply } from "@/data/supplies/supplies";
import { CardNB, CustomText } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { DownloadButton } from "../orders/documents/DownloadButton";
import { SupplyChannel } from "./SupplyChannel";
import { SupplyStatus } from "./SupplyStatus";
import { dateOf, getSupplyDateColor } from "./supplyState";
import type { SupplyPapers } from "./useSupplyDocuments";

interface SupplyDetailsProps {
  supply: Supply;
  disabled: boolean;
  onDocuments: (papers: SupplyPapers) => void;
}

/** A supply's status, delivery date, channel and documents. */
export function SupplyDetails({ supply, disabled, onDocuments }: SupplyDetailsProps) {
  const { status, has_canceled_orders, deliver_at, orders_count, sales_channel_id } = supply;
  const color = useNow(() => getSupplyDateColor(supply));
  const channel = useTypeSelector((state) => salesChannelByIdSelector(state, sales_channel_id));
  const { downloadQr, downloadMarkings, downloadSheet, details } = strings.supplies;

  return (
    <CardNB style={styles.card}>
      <CustomText type="h4" accessibilityRole="header">
        {details}
      </CustomText>
      <SupplyStatus status={status} hasCancelled={has_canceled_orders} />
      <View style={styles.line}>
        <CustomText color={color}>{`${strings.supplies.supply}:`}</CustomText>
        <CustomText type="body-medium" color={color}>
          {dateOf(deliver_at)}
        </CustomText>
      </View>
      <View style={styles.line}>
        <CustomText>{`${strings.orders}:`}</CustomText>
        <CustomText type="body-medium">{`${orders_count} ${strings.unit}`}</CustomText>
      </View>
      <SupplyChannel id={sales_channel_id} />
      <View style={styles.buttons}>
        {!!deliver_at && (
          <DownloadButton
            text={channel?.key === "wildberries" ? downloadQr : downloadMarkings}
            disabled={disabled}
            onPress={() => onDocuments("labels")}
          />
        )}
        <DownloadButton text={downloadSheet} disabled={disabled} onPress={() => onDocuments("sheet")} />
      </View>
    </CardNB>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 16 },
  line: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", columnGap: 12 },
  buttons: { gap: 8, paddingTop: 8 },
});
