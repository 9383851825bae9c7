import type { CompoundAction } from "@/core/state";
import { getOrder } from "../orders/orders";
import { adoptSupply, createSupply, getSupply, type Supply } from "./supplies";

/**
 * Makes a supply, and never twice. Where the answer was lost it may exist all the same: an order lies in one supply only,
 * so the orders tell.
 */
export const makeSupply =
  (query: Parameters<typeof createSupply>[0]): CompoundAction<Promise<Supply>> =>
  (dispatch) =>
    dispatch(createSupply(query)).catch(async (failure) => {
      const [id = 0] = query.order_ids;
      const { fulfillment_orders_supply_id: supplyId } = await dispatch(getOrder({ id }));
      const found = supplyId && (await dispatch(getSupply(supplyId)));
      // A colleague's supply holds others.
      if (!found || !isSame(found.order_ids_cache, query.order_ids)) throw failure;
      dispatch(adoptSupply(found));
      return found;
    });

const isSame = (some: readonly number[], others: readonly number[]) =>
  some.length === others.length && some.every((id) => others.includes(id));
