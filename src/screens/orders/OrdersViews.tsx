import { selectCurrentUser } from "@/core/session/credentials";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { FiltersNames, resetFilter, setOrdersFilter } from "@/data/filters/filters";
import { type OrdersFilter, views } from "@/data/filters/ordersFilter";
import { orderViewsSource } from "@/data/orders/orderViews";
import { useFigures } from "@/kit/figures/useFigures";
import { OptionTitle } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";

/** The name of the chosen view of the orders list. A press opens the others. */
export function OrdersViews() {
  const dispatch = useAppDispatch();
  const filter = useTypeSelector((state) => state.filters.orders);
  const userId = useTypeSelector((state) => selectCurrentUser(state)?.id);
  const savedViews = useTypeSelector(({ orderViews }) => orderViews.views);
  useFigures(orderViewsSource, undefined);
  const saved = savedViews.find(({ id }) => id === filter.view_id);

  const choose = (view: View) => {
    if (typeof view === "number") dispatch(setOrdersFilter({ view_id: view }));
    else if (view === "all") dispatch(resetFilter(FiltersNames.Orders));
    else if (view === "deleted") dispatch(setOrdersFilter({ deleted: true }));
    else if (view === "my_orders") dispatch(setOrdersFilter({ responsible_user_id: userId }));
    else if (view) dispatch(setOrdersFilter({ status: view }));
  };

  return (
    <OptionTitle<View>
      name={strings.viewsFilter}
      options={[
        ...views.map(({ id, name }) => ({ key: id, title: name })),
        ...savedViews.filter(({ counter }) => counter).map((view) => ({ key: view.id, title: withCounter(view) })),
      ]}
      value={saved?.id ?? viewOf(filter, userId)}
      onChange={choose}
      title={saved && withCounter(saved)}
    />
  );
}

type View = (typeof views)[number]["id"] | number | undefined;

const withCounter = ({ name, counter }: { name: string; counter: number }) => `${name} (${counter})`;

function viewOf({ deleted, responsible_user_id, status }: OrdersFilter, userId?: number): View {
  if (deleted) return "deleted";
  // The filter form can also choose a colleague, which isn't the view "My orders".
  if (responsible_user_id && responsible_user_id === userId) return "my_orders";
  return views.find(({ id }) => id === status)?.id;
}
