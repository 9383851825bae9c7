import { useEffect, useRef } from "react";
import type { ScreenProps } from "@/core/navigation";
import { removeDisplayedNotifications } from "@/core/notices/shownNotices";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent, trackScreen } from "@/core/tracking";
import { isMarketplaceChannel } from "@/data/orders/marketplaces";
import type { Order } from "@/data/orders/order";
import { orderRecord } from "@/data/orders/orders";
import type { EditParams } from "@/kit/header/EditButton";
import { NeighbourPages } from "@/kit/record/NeighbourPages";
import { NoRecord } from "@/kit/record/NoRecord";
import { useRecord } from "@/kit/record/useRecord";
import { Toast } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { MarketplaceOrder } from "./MarketplaceOrder";
import { OrderCard } from "./OrderCard";
import { useNeighbours } from "./useNeighbours";

declare module "@/core/navigation" {
  interface Routes {
    Order: EditParams & {
      id: Order["id"];
      /** Stand in the header until the order is there. */
      number?: Order["number"];
      date?: Order["created_at"];
      /** Opened from its client's card. */
      noClient?: boolean;
      fromChat?: boolean;
      /** Drops what was typed, for who leaves an order that was deleted. */
      forgetTyping?: () => void;
    };
  }
}

/** An order between the next ones of its list. */
export function OrderScreen({ navigation, route }: ScreenProps<"Order">) {
  // A notice may name it as a text, or not at all.
  const id = Number(route.params.id) || 0;
  const isSwipeable = useTypeSelector(({ localSettings }) => localSettings.orderSwipeable);
  const { isLast, loadMore, ...neighbours } = useNeighbours(route.params, id);
  /** Read by the swipe itself, which may be faster than the next picture. */
  const isTyping = useRef(false);

  useEffect(() => {
    if (isLast) loadMore();
  }, [isLast]);

  const turn = (next: Order["id"]) => {
    trackEvent("swipe_order");
    // The new card hands the header functions of its own.
    navigation.setParams({
      id: next,
      number: undefined,
      date: undefined,
      saveFunction: undefined,
      resetFunc: undefined,
      forgetTyping: undefined,
    });
  };

  return (
    <NeighbourPages
      {...neighbours}
      shown={id}
      onTurn={turn}
      onEnd={() => Toast.showNormal(strings.texts.lastItem)}
      mayTurn={() => isSwipeable && !isTyping.current && !route.params.editMode}
      renderPage={(one, isShown) => (
        <OrderPage
          id={one}
          isShown={isShown}
          navigation={navigation}
          route={route}
          onTyping={(is) => {
            // The neighbours are drawn later, and would say that nobody types.
            if (isShown) isTyping.current = is;
          }}
        />
      )}
    />
  );
}

interface OrderPageProps extends ScreenProps<"Order"> {
  id: Order["id"];
  /** Neighbours show what the list knows of them. */
  isShown: boolean;
  /** Told whether a field is open. */
  onTyping: (isTyping: boolean) => void;
}

function OrderPage({ id, ...props }: OrderPageProps) {
  const { isShown } = props;
  const dispatch = useAppDispatch();
  const load = useRecord(orderRecord, id, isShown);
  const isSeen = isShown && load.isWhole;
  const isForeign = isMarketplaceChannel(load.record?.external_service);

  useEffect(() => {
    if (isShown) dispatch(removeDisplayedNotifications({ order_id: id }));
  }, [isShown]);
  useEffect(() => {
    if (!isSeen) return;
    const since = Date.now();
    return () => trackScreen(isForeign ? "MarketplaceOrder" : "Order", Math.floor((Date.now() - since) / 1000));
  }, [isSeen]);

  if (!load.record) return <NoRecord load={load} />;
  const Card = isForeign ? MarketplaceOrder : OrderCard;
  return <Card {...props} order={load.record} load={load} />;
}
