import { useVisibleActionButtonByScrolling } from "@/core/hooks/useVisibleActionButtonByScrolling";
import type { ScreenProps } from "@/core/navigation";
import { createRightSelector } from "@/core/session/rights";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { FiltersNames, resetFilter } from "@/data/filters/filters";
import { hasFilters } from "@/data/lists/hasFilters";
import type { Order } from "@/data/orders/order";
import { ordersList } from "@/data/orders/orders";
import { SearchableList } from "@/kit/lists/SearchableList";
import { useSearchableList } from "@/kit/lists/useSearchableList";
import { ActionButton, FiltersRow } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";
import ordersPicture from "../../../assets/empty-list/orders.png";
import { OrderRow } from "./OrderRow";
import { OrdersViews } from "./OrdersViews";
import { hasDeliveryTime } from "./orderTexts";

declare module "@/core/navigation" {
  interface Routes {
    Orders: undefined;
    /** The list for choosing a task's order. */
    OrdersInTask: { fromTask: true; onOrderPress: (order: Order) => void };
  }
}

export function OrdersScreen({ navigation, route }: ScreenProps<"OrdersInTask">) {
  const dispatch = useAppDispatch();
  const { fromTask, onOrderPress } = route.params;
  const list = useSearchableList(ordersList);
  // The filters row shows the name of the chosen view, so that isn't marked as a filter.
  const isFiltered = hasFilters(useTypeSelector(ordersList.filter), ["status", "view_id"]);
  const mayCreate = useTypeSelector(createRightSelector("orders_info_editing"));
  const [isButtonVisible, onScroll] = useVisibleActionButtonByScrolling();

  const open = (order: Order) => {
    if (fromTask) onOrderPress?.(order);
    else navigation.navigate("Order", { id: order.id, number: order.number, date: order.created_at });
  };

  return (
    <SearchableList
      list={list}
      renderItem={(order, press) => <OrderRow item={order} onPress={press} />}
      onPress={open}
      getItemType={(order) => (hasDeliveryTime(order) ? "withDelivery" : "short")}
      onScroll={onScroll}
      filtersRow={
        <FiltersRow
          filtersClick={() => navigation.navigate("Filters")}
          hasFilters={isFiltered}
          rightComponent={<OrdersViews />}
        />
      }
      empty={{
        image: ordersPicture,
        text: strings.emptyOrderPlaceholderMain,
        secondaryText: strings.emptyOrderPlaceholderDesc,
        hasFilters: isFiltered,
        removeFilters: () => dispatch(resetFilter(FiltersNames.Orders)),
      }}
    >
      {isButtonVisible && mayCreate && !list.noAccess && !list.searchMode && !fromTask && (
        <ActionButton label={strings.newOrder} onPress={() => navigation.navigate("CreateOrder")} />
      )}
    </SearchableList>
  );
}
