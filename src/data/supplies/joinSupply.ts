import type { CompoundAction } from "@/core/state";
import { takeStep } from "@/core/work";
import type { Order } from "../orders/order";
import { getOrder } from "../orders/orders";
import type { Supply } from "./supplies";

/**
 * Puts an order into a supply by the given request. `supplyId` is undefined if the request creates the supply. Returns
 * true, or undefined if the order is already being put into one.
 */
export const joinSupply = (
  id: Order["id"],
  request: CompoundAction<Promise<unknown>>,
  supplyId: Supply["id"] | undefined,
) =>
  takeStep([`orders/${id}`], async (dispatch) => {
    await dispatch(request).catch(async (failure) => {
      // If only the answer was lost, the order is in this supply now. A colleague may have put it into another.
      const order = await dispatch(getOrder({ id }));
      if (!supplyId || order.fulfillment_orders_supply_id !== supplyId) throw failure;
    });
    return true;
  });
