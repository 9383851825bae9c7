import { addOnce } from "@/core/requests/addOnce";
import type { CompoundAction } from "@/core/state";
import { getOrder } from "../orders/orders";
import { createSupply, getSupply, type Supply } from "./supplies";

/** Creates a supply, but only once after a lost answer: its first order then names the supply that it was put into. */
export const makeSupply =
  (query: Parameters<typeof createSupply>[0]): CompoundAction<Promise<Supply>> =>
  (dispatch) => {
    const newest = async () => {
      const [id = 0] = query.order_ids;
      const { fulfillment_orders_supply_id: supplyId } = await dispatch(getOrder({ id }));
      return supplyId ? [await dispatch(getSupply(supplyId))] : [];
    };
    // Not a colleague's supply that has the first order and others.
    const isSame = ({ order_ids_cache: ids }: Supply) =>
      ids.length === query.order_ids.length && ids.every((id) => query.order_ids.includes(id));
    return dispatch(addOnce({ to: "supplies", known: [], newest, isSame }, () => dispatch(createSupply(query))));
  };
