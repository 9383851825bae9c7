import { StyleSheet, View } from "react-native";
import { selectCurrentAccount } from "@/core/session/accounts";
import { useTypeSelector } from "@/core/state";
import type { Client } from "@/data/clients/client";
import { useRoomBeside } from "@/kit/basics/useRoomBeside";
import { readNumber } from "@/kit/fields/cleanNumber";
import { CardNB, CustomText } from "@/kit/uiKitIndex";
import { getSymbol } from "@/texts/currency";
import { strings } from "@/texts/strings";

/** The total and number of a client's orders, their bonus points, and whether they are registered on the site. */
export function ClientSummary({ client }: { client: Client }) {
  const currency = getSymbol(useTypeSelector(selectCurrentAccount)?.currency_unit);
  const { turnover, bonus_points, orders_count = 0, registered } = client;
  const isKnown = turnover !== undefined && turnover !== null;

  return (
    <>
      <CustomText type="h4" accessibilityRole="header" style={styles.title}>
        {strings.clientInfo}
      </CustomText>
      <CardNB style={styles.card}>
        <Entry caption={strings.ordersAmount} value={isKnown ? `${Math.round(Number(turnover))} ${currency}` : "…"} />
        <Entry caption={strings.ordersQuantity} value={orders_count} />
        <Entry caption={strings.bonusPoints} value={readNumber(bonus_points)} />
        <Entry caption={strings.clientRegistered} value={registered ? strings.yesLabel : strings.noLabel} />
      </CardNB>
    </>
  );
}

const Entry = ({ caption, value }: { caption: string; value?: string | number | null }) => (
  <View style={[styles.entry, !useRoomBeside() && styles.whole]}>
    <CustomText type="caption1" color="secondaryText">
      {caption}
    </CustomText>
    <CustomText type="body-medium">{value}</CustomText>
  </View>
);

const styles = StyleSheet.create({
  title: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 8 },
  card: { flexDirection: "row", flexWrap: "wrap", rowGap: 16, padding: 16 },
  entry: { width: "50%", gap: 4, paddingRight: 8 },
  whole: { width: "100%" },
});
