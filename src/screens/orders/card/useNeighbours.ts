import { shallowEqual } from "react-redux";
import type { Route, Routes } from "@/core/navigation";
import { type RootState, useAppDispatch, useTypeSelector } from "@/core/state";
import type { Order } from "@/data/orders/order";
import { clientOrdersSelector, orderRecord, ordersList } from "@/data/orders/orders";

/** The previous and the next order in the list from which the order was opened. */
export function useNeighbours({ noClient, fromChat }: Route<Routes["Order"]>["params"], id: Order["id"]) {
  const dispatch = useAppDispatch();
  const { browsed, found } = ordersList;

  const listOf = (state: RootState) => {
    if (noClient || fromChat)
      return { rows: clientOrdersSelector(state, orderRecord.select(state, id)?.client?.id ?? 0) };
    const rows = found.rows(state);
    // An order that was opened from a notification may not be among the search results.
    return rows.some((order) => order.id === id)
      ? { rows, source: found }
      : { rows: browsed.rows(state), source: browsed };
  };
  const neighbours = useTypeSelector((state) => {
    const { rows } = listOf(state);
    const index = rows.findIndex((order) => order.id === id);
    // An order that was opened from a notification may be in no list.
    if (index < 0) return { index: 0 };
    return { index, before: rows[index - 1]?.id, after: rows[index + 1]?.id, isLast: index >= rows.length - 2 };
  }, shallowEqual);

  /** Loads the next page, if there is one. */
  const loadMore = () =>
    dispatch((_, getState) => {
      const state = getState();
      const { source } = listOf(state);
      const page = source?.nextPage(state);
      if (!page) return;
      const filter = ordersList.filter(state);
      const load = source === found ? found.load(page, found.text(state) ?? "", filter) : browsed.load(page, filter);
      dispatch(load).catch(() => undefined);
    });
  return { ...neighbours, loadMore };
}
