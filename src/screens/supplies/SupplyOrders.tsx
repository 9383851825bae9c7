import { useNavigation } from "@react-navigation/native";
import { type ReactNode, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { useAppDispatch } from "@/core/state";
import type { Order } from "@/data/orders/order";
import { type AttachableTo, getAttachableOrders } from "@/data/supplies/supplies";
import { NavigateRow } from "@/kit/rows/NavigateRow";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { ActivityIndicatorCustom, CardNB, CustomText, TextButton, Toast } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { OrderPicker } from "./OrderPicker";

interface SupplyOrdersProps {
  orders: readonly Order[];
  renderItem: (order: Order) => ReactNode;
  /** The supply or channel whose attachable orders are offered; without it, none can be added. */
  target?: AttachableTo;
  onAdd: (order: Order) => void;
  disabled?: boolean;
  /** Shown if there are no orders. Without it only the row "Add order" is shown, as for a new supply. */
  emptyText?: string;
}

/** The orders of a supply, and a button to add more. */
export function SupplyOrders({ orders, renderItem, target, onAdd, disabled, emptyText }: SupplyOrdersProps) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const picker = useRef<SheetHandle<Order[]>>(null);
  const [isLoading, runOnce] = useRunOnce();

  // Loaded at each press, since colleagues put orders into supplies, too.
  const choose = () =>
    target &&
    runOnce(async () => {
      const attachable = await dispatch(getAttachableOrders(target));
      if (!navigation.isFocused()) return;
      if (attachable.length === 0) Toast.showError(strings.errors.noAvailableOrders);
      else picker.current?.show(attachable.filter(({ id }) => !orders.some((order) => order.id === id)));
    }, JSON.stringify(target));

  return (
    <CardNB>
      {orders.length > 0 || emptyText ? (
        <View style={styles.header}>
          <CustomText type="h4" accessibilityRole="header" style={styles.title}>
            {strings.orders}
          </CustomText>
          {target && <TextButton title={strings.buttons.add} disabled={disabled || isLoading} onPress={choose} />}
        </View>
      ) : (
        target && <NavigateRow label={strings.addOrder} disabled={disabled || isLoading} onPress={choose} />
      )}
      <ActivityIndicatorCustom fetching={isLoading} />
      {orders.map(renderItem)}
      {orders.length === 0 && emptyText && (
        <CustomText color="secondaryText" style={styles.empty}>
          {emptyText}
        </CustomText>
      )}
      <OrderPicker ref={picker} onPick={onAdd} />
    </CardNB>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: 48, flexDirection: "row", alignItems: "center", gap: 12, paddingHorizontal: 16 },
  title: { flex: 1 },
  empty: { padding: 24, textAlign: "center" },
});
