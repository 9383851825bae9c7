import { FlashList } from "@shopify/flash-list";
import { useDeferredValue, useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import type { ScreenProps } from "@/core/navigation";
import type { AppDispatch } from "@/core/state";
import type { DeliveryInfo, Order, UnsavedOrder } from "@/data/orders/order";
import { getPickUpSources } from "@/data/orders/orderDelivery";
import { failureTexts } from "@/kit/lists/LoadFailure";
import { MessageScreen } from "@/kit/lists/MessageScreen";
import { SearchField } from "@/kit/lists/SearchField";
import { useLoad } from "@/kit/lists/useLoad";
import { EmptyList } from "@/kit/sharedComponentsIndex";
import { getSymbol } from "@/texts/currency";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { OutletCard } from "./OutletCard";
import { isFound, toPickUpQuestion } from "./outlets";

declare module "@/core/navigation" {
  interface Routes {
    OutletPicker: {
      /** The order, or a function that returns it once the server has calculated it. */
      order: UnsavedOrder | (() => Promise<UnsavedOrder>);
      chooseCallback: (info: DeliveryInfo) => unknown;
    };
  }
}

/** The list of pick-up points, both the store's own and those of delivery services. */
export function OutletPickerScreen({ navigation, route }: ScreenProps<"OutletPicker">) {
  const { order: given = {}, chooseCallback } = route.params;
  const [text, setText] = useState("");
  const searched = useDeferredValue(text.trim().toLowerCase());
  const [, runOnce] = useRunOnce();

  const load = () => async (dispatch: AppDispatch) => {
    const order = (typeof given === "function" ? await given() : given) as Partial<Order>;
    const sources = await dispatch(getPickUpSources(toPickUpQuestion(order)));
    return { sources, currency: getSymbol(order.currency_code) };
  };
  const { answer, failure, refresh } = useLoad(load);

  const choose = (info: DeliveryInfo) =>
    runOnce(async () => {
      chooseCallback?.(info);
      navigation.goBack();
    });

  if (!answer) {
    if (!failure) return <ActivityIndicator size="large" color={colors.loader} style={styles.loader} />;
    return (
      <MessageScreen>
        <EmptyList {...failureTexts[failure]} buttonText={strings.buttons.repeat} onPress={refresh} />
      </MessageScreen>
    );
  }
  return (
    <View style={styles.screen}>
      <SearchField
        searchText={text}
        onChangeText={setText}
        onClearText={() => setText("")}
        autoFocus
        enablesReturnKeyAutomatically
      />
      <FlashList
        data={answer.sources.filter((source) => isFound(source, searched))}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <OutletCard source={item} currency={answer.currency} onChoose={choose} />}
        ListEmptyComponent={
          <EmptyList searchMode={text !== ""} text={strings.emptyList.emptySearch} secondaryText=" " />
        }
        maintainVisibleContentPosition={{ disabled: true }}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        showsVerticalScrollIndicator={false}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  loader: { marginTop: 48 },
});
