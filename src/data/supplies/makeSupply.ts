import { addOnce } from "@/core/requests/addOnce";
import type { CompoundAction } from "@/core/state";
import { getOrder } from "../orders/orders";
import { createSupply, getSupply, type Supply } from "./supplies";

/** Makes a supply, once. An order lies in one supply only, so that the orders tell whether there is one. */
export const makeSupply =
  (query: Parameters<typeof createSupply>[0]): CompoundAction<Promise<Supply>> =>
  (dispatch) => {
    const newest = async () => {
      const [id = 0] = query.order_ids;
      const { fulfillment_orders_supply_id: supplyId } = await dispatch(getOrder({ id }));
      return supplyId ? [await dispatch(getSupply(supplyId))] : [];
    };
    // A colleague's supply holds others.
    const isSame = ({ order_ids_cache: ids }: Supply) =>
      ids.length === query.order_ids.length && ids.every((id) => query.order_ids.includes(id));
    return dispatch(addOnce({ to: "supplies", known: [], newest, isSame }, () => dispatch(createSupply(query))));
  };
