import type { CompoundAction } from "@/core/state";
import { takeStep } from "@/core/work";
import type { Order } from "../orders/order";
import { getOrder } from "../orders/orders";

/** Puts an order into a supply by the given request. Gives true, or nothing where the order is on its way into one already. */
export const joinSupply = (id: Order["id"], request: CompoundAction<Promise<unknown>>) =>
  takeStep([`orders/${id}`], async (dispatch) => {
    await dispatch(request).catch(async (failure) => {
      // Where only the answer was lost, the order is in a supply all the same.
      const order = await dispatch(getOrder({ id }));
      if (!order.fulfillment_orders_supply_id) throw failure;
    });
    return true;
  });
