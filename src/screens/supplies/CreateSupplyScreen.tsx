import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { useNoSwipeBack } from "@/core/navigation/useNoSwipeBack";
import { whenInSight } from "@/core/navigation/whenInSight";
import type { RequestFailure } from "@/core/requests/requests";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { takeStep } from "@/core/work";
import { salesChannelsSelector } from "@/data/dictionarySelectors";
import type { Order } from "@/data/orders/order";
import { makeSupply } from "@/data/supplies/makeSupply";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import { WithDictionaries } from "@/kit/lists/WithDictionaries";
import { FormNotice } from "@/kit/record/FormNotice";
import { ActivityIndicatorCustom, Card, Select, Toast } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { OrderRow } from "../orders/OrderRow";
import { SupplyOrders } from "./SupplyOrders";
import { supplyTitle } from "./supplyState";

declare module "@/core/navigation" {
  interface Routes {
    CreateSupply: AcceptParams;
  }
}

/** Creates a Wildberries supply from orders that are in no supply yet. */
export function CreateSupplyScreen({ navigation }: ScreenProps<"CreateSupply">) {
  useNoSwipeBack();
  const dispatch = useAppDispatch();
  const channels = useTypeSelector(salesChannelsSelector).filter(({ key }) => key === "wildberries");
  const [chosenId, setChannelId] = useState<number>();
  const channelId = chosenId ?? channels[0]?.id;
  const [orders, setOrders] = useState<readonly Order[]>([]);
  const [isCreating, runOnce] = useRunOnce();
  const [isUncertain, setUncertain] = useState(false);

  const chooseChannel = (id: number) => {
    setChannelId(id);
    // The chosen orders belong to the previous channel.
    setOrders([]);
  };
  const create = () => {
    if (!channelId || orders.length === 0) return Toast.showError(strings.errors.addOrdersForSupply);
    runOnce(async () => {
      const order_ids = orders.map(({ id }) => id);
      const making = makeSupply({ sales_channel_id: channelId, order_ids });
      const joining = order_ids.map((id) => `orders/${id}`);
      const supply = await dispatch(takeStep(joining, making)).catch((failure) => {
        setUncertain(!!(failure as RequestFailure).isInDoubt);
        throw failure;
      });
      if (!supply) return;
      trackEvent("wb_supply_create_new");
      whenInSight(navigation, () => navigation.replace("Supply", { id: supply.id, title: supplyTitle(supply) }));
    });
  };
  useHeaderParams(navigation, { acceptFunction: create, withoutGoingBack: true });

  return (
    <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
      <ActivityIndicatorCustom fetching={isCreating} />
      {isUncertain && <FormNotice text={strings.saving.mayExist} />}
      <Card>
        <WithDictionaries names={["salesChannels"]} isPadded>
          <Select
            // The first letter of the key is Cyrillic.
            label={strings.salesChannels.сhannel}
            value={channelId}
            options={channels.map(({ id, title, channel_type_title }) => ({
              id,
              title,
              description: channel_type_title,
            }))}
            onChange={({ id }) => chooseChannel(id)}
            editable={!isCreating && !isUncertain}
          />
        </WithDictionaries>
      </Card>
      {!isCreating && channelId && (
        <SupplyOrders
          key={channelId}
          orders={orders}
          target={isUncertain ? undefined : { sales_channel_id: channelId }}
          onAdd={(order) => setOrders((chosen) => [...chosen.filter(({ id }) => id !== order.id), order])}
          renderItem={(order) => (
            <OrderRow
              key={order.id}
              item={order}
              onPress={({ id, number, created_at }) => navigation.push("Order", { id, number, date: created_at })}
              onDelete={
                isUncertain ? undefined : ({ id }) => setOrders((chosen) => chosen.filter((other) => other.id !== id))
              }
            />
          )}
        />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { paddingVertical: 16 } });
