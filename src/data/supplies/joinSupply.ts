import type { CompoundAction } from "@/core/state";
import { takeStep } from "@/core/work";
import type { Order } from "../orders/order";
import { getOrder } from "../orders/orders";

/** Puts an order into a supply by the given request. Returns true, or undefined if it is already being put into one. */
export const joinSupply = (id: Order["id"], request: CompoundAction<Promise<unknown>>) =>
  takeStep([`orders/${id}`], async (dispatch) => {
    await dispatch(request).catch(async (failure) => {
      // If only the answer was lost, the order is in a supply now.
      const order = await dispatch(getOrder({ id }));
      if (!order.fulfillment_orders_supply_id) throw failure;
    });
    return true;
  });
