import { useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { Order } from "@/data/orders/order";
import { SearchField } from "@/kit/lists/SearchField";
import { SheetList } from "@/kit/sheets/SheetList";
import { type InSheet, withAnimation } from "@/kit/sheets/withAnimation";
import { CustomText } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { OrderRow } from "../orders/OrderRow";

interface OrderPickerProps extends InSheet<Order[]> {
  onPick: (order: Order) => void;
}

function Orders({ data: orders, onPick, closeModal }: OrderPickerProps) {
  const { height } = useWindowDimensions();
  const [text, setText] = useState("");
  const found = orders.filter(({ number }) => String(number).includes(text.trim()));
  const pick = (order: Order) => {
    onPick(order);
    closeModal();
  };

  return (
    <View style={[styles.picker, { height: height * 0.85 }]}>
      <SearchField
        searchText={text}
        onChangeText={setText}
        onClearText={() => setText("")}
        placeholder={strings.sortNumberField}
        keyboardType="number-pad"
      />
      <SheetList
        data={found}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <OrderRow item={item} onPress={pick} />}
        initialNumToRender={10}
        contentContainerStyle={styles.rows}
        ListEmptyComponent={
          <CustomText color="secondaryText" style={styles.empty}>
            {text.trim() ? strings.emptyList.emptySearch : strings.errors.noAvailableOrders}
          </CustomText>
        }
      />
    </View>
  );
}

/** A sheet to choose an order for a supply, with a search by number. */
export const OrderPicker = withAnimation(Orders, strings.addOrder, { withoutScrollView: true });

const styles = StyleSheet.create({
  // Shrinks when the keyboard opens.
  picker: { flexShrink: 1 },
  rows: { paddingTop: 0 },
  empty: { padding: 24, textAlign: "center" },
});
