import { selectCurrentUser } from "@/core/session/credentials";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { orderViewsSelector } from "@/data/dictionarySelectors";
import { FiltersNames, resetFilter, setOrdersFilter } from "@/data/filters/filters";
import { type OrdersFilter, views } from "@/data/filters/ordersFilter";
import { TabBarTypesTitle } from "@/kit/lists/TabBarTypesTitle";
import { ActionSheet } from "@/kit/sheets/ActionSheet";
import { strings } from "@/texts/strings";

/** Names the view of the orders list; a press offers the others. */
export function OrdersViews() {
  const dispatch = useAppDispatch();
  const filter = useTypeSelector((state) => state.filters.orders);
  const userId = useTypeSelector((state) => selectCurrentUser(state)?.id);
  const savedViews = useTypeSelector(orderViewsSelector);
  const offered = savedViews.filter(({ counter }) => counter);

  const choose = (index: number) => {
    const saved = offered[index - views.length];
    const fixed = views[index]?.id;
    if (saved) dispatch(setOrdersFilter({ view_id: saved.id }));
    else if (fixed === "all") dispatch(resetFilter(FiltersNames.Orders));
    else if (fixed === "deleted") dispatch(setOrdersFilter({ deleted: true }));
    else if (fixed === "my_orders") dispatch(setOrdersFilter({ responsible_user_id: userId }));
    else if (fixed) dispatch(setOrdersFilter({ status: fixed }));
  };

  const offer = () =>
    ActionSheet.show({ options: [...views.map(({ name }) => name), ...offered.map(withCounter)], callback: choose });

  const saved = savedViews.find(({ id }) => id === filter.view_id);
  return <TabBarTypesTitle title={saved ? withCounter(saved) : nameOf(filter, userId)} onPress={offer} />;
}

const withCounter = ({ name, counter }: { name: string; counter: number }) => `${name} (${counter})`;

function nameOf({ deleted, responsible_user_id, status }: OrdersFilter, userId?: number): string {
  if (deleted) return strings.statuses.deleted;
  // The filter form can choose a colleague as well: their orders are not "mine".
  if (responsible_user_id && responsible_user_id === userId) return strings.statuses.myOrders;
  return views.find(({ id }) => id === status)?.name ?? strings.allOrders;
}
