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
      /** Shown in the header until the order is loaded. */
      number?: Order["number"];
      date?: Order["created_at"];
      /** The order was opened from its client's card. */
      noClient?: boolean;
      fromChat?: boolean;
      /** Drops typed text, so that the card of a deleted order can be left without a question. */
      forgetTyping?: () => void;
    };
  }
}

/** An order's card, from which a swipe leads to the next ones of the list. */
export function OrderScreen({ navigation, route }: ScreenProps<"Order">) {
  // In a notification the id may be a string, or missing.
  const id = Number(route.params.id) || 0;
  const isSwipeable = useTypeSelector(({ localSettings }) => localSettings.orderSwipeable);
  const { isLast, loadMore, ...neighbours } = useNeighbours(route.params, id);
  /** A ref, since a swipe may begin before the next render. */
  const isTyping = useRef(false);

  useEffect(() => {
    if (isLast) loadMore();
  }, [isLast]);

  const turn = (next: Order["id"]) => {
    trackEvent("swipe_order");
    // The new card sets its own functions.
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
            // The neighbours render later, and would set it to false.
            if (isShown) isTyping.current = is;
          }}
        />
      )}
    />
  );
}

interface OrderPageProps extends ScreenProps<"Order"> {
  id: Order["id"];
  /** The neighbours aren't loaded: they show the list's version of the order. */
  isShown: boolean;
  /** Called with whether a field is being edited. */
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
