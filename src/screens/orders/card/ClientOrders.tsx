import { useNavigation, useRoute } from "@react-navigation/native";
import { StyleSheet } from "react-native";
import { navigate, type Route, type Routes } from "@/core/navigation";
import { createRightSelector } from "@/core/session/rights";
import { useTypeSelector } from "@/core/state";
import { clientRecord, getClient } from "@/data/clients/clients";
import type { Order } from "@/data/orders/order";
import { useLoad } from "@/kit/lists/useLoad";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

/** A button with the number of the client's orders, which opens the client's card. */
export function ClientOrders({ order: { client }, isShown }: { order: Order; isShown: boolean }) {
  const { goBack } = useNavigation();
  const { noClient } = (useRoute() as Route<Routes["Order"]>).params;
  const mayRead = useTypeSelector(createRightSelector("clients_reading"));
  const record = useTypeSelector((state) => (client ? clientRecord.select(state, client.id) : undefined));
  useLoad(() => getClient(client?.id ?? 0), isShown && client && mayRead && !noClient ? client.id : null);

  if (!client || !record || !mayRead) return null;
  const count = record.orders_count ?? 0;
  return (
    <NativeTouchable
      onPress={() => (noClient ? goBack() : navigate("ClientPreview", { clientId: client.id }))}
      accessibilityLabel={`${strings.client}, ${strings.orders}: ${count}`}
      style={styles.area}
    >
      <TarveloIcon name="user" size={20} color={colors.icon} />
      <CustomText type="caption1" style={styles.count}>
        {count}
      </CustomText>
    </NativeTouchable>
  );
}

const styles = StyleSheet.create({
  area: { minWidth: 44, minHeight: 44, flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 4 },
  count: { paddingHorizontal: 8, paddingVertical: 2, borderWidth: 1, borderRadius: 12, borderColor: colors.border },
});
