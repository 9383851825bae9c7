import { useState } from "react";
import { View } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import type { ScreenProps } from "@/core/navigation";
import { whenInSight } from "@/core/navigation/whenInSight";
import { type CompoundAction, useAppDispatch, useTypeSelector } from "@/core/state";
import { isInStep } from "@/core/work";
import type { Order } from "@/data/orders/order";
import { joinSupply } from "@/data/supplies/joinSupply";
import { makeSupply } from "@/data/supplies/makeSupply";
import { attachOrders, openSupplies, type Supply } from "@/data/supplies/supplies";
import { PagedList } from "@/kit/lists/PagedList";
import { useDictionaries } from "@/kit/lists/useDictionaries";
import { usePagedList } from "@/kit/lists/usePagedList";
import { ActionButton } from "@/kit/sharedComponentsIndex";
import { ActivityIndicatorCustom, Toast } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import suppliesPicture from "../../../assets/empty-list/supplies.png";
import { SupplyRow } from "./SupplyRow";
import { useMayCreateSupply } from "./useMayCreateSupply";

declare module "@/core/navigation" {
  interface Routes {
    SuppliesInOrder: { salesChannelId: Supply["sales_channel_id"]; orderId: Order["id"] };
  }
}

/** Puts an order into one of the supplies that still take orders, or into a new one. */
export function SupplyPickScreen({ navigation, route }: ScreenProps<"SuppliesInOrder">) {
  const { salesChannelId = 0, orderId = 0 } = route.params;
  const dispatch = useAppDispatch();
  const [source] = useState(() => openSupplies(salesChannelId));
  const list = usePagedList(source);
  useDictionaries(["siteCurrencies"]);
  const mayCreate = useMayCreateSupply();
  const isBusy = useTypeSelector((state) => isInStep(state, `orders/${orderId}`));
  const [, runOnce] = useRunOnce();

  const putInto = (request: CompoundAction<Promise<unknown>>, supplyId?: Supply["id"]) =>
    runOnce(async () => {
      if (!(await dispatch(joinSupply(orderId, request, supplyId)))) return;
      Toast.showNormal(strings.texts.successDone);
      whenInSight(navigation, navigation.goBack);
    });

  return (
    <View style={{ flex: 1 }}>
      <ActivityIndicatorCustom fetching={isBusy} />
      <PagedList
        list={list}
        renderItem={(supply, press) => <SupplyRow item={supply} onPress={press} />}
        onPress={({ id }) => putInto(attachOrders({ supply_id: id, order_ids: [orderId] }), id)}
        bottom={96}
        empty={{
          image: suppliesPicture,
          text: strings.supplies.noSupplies,
          secondaryText: strings.supplies.emptyDescription,
          noAccess: list.noAccess,
        }}
      />
      {mayCreate && !list.noAccess && (
        <ActionButton
          label={strings.supplies.createSupply}
          onPress={() => putInto(makeSupply({ sales_channel_id: salesChannelId, order_ids: [orderId] }))}
        />
      )}
    </View>
  );
}
