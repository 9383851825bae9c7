import { isAllowed } from "@/core/session/rights";
import type { Right } from "@/core/session/session";
import type { RootState } from "@/core/state";
import { createSteadySelector } from "../lists/createSteadySelector";
import type { Order } from "./order";

type Owned = Pick<Order, "responsible_user_id" | "archived">;

/** The current user's rights for an order. They also depend on who is responsible for it. */
export const orderRightsSelector = createSteadySelector(
  [
    ({ loginData }: RootState) => loginData.currentUserPermissions,
    ({ loginData }: RootState) => loginData.currentUserId,
    (_: RootState, order?: Owned) => order?.responsible_user_id,
    (_: RootState, order?: Owned) => order?.archived,
  ],
  (permissions, userId, responsibleId, isArchived) => {
    const isMine = !!responsibleId && responsibleId === userId;
    const claim = responsibleId ? "assigned_to_others_orders_editing" : "not_assigned_orders_editing";
    const may = (right: Right) => isAllowed(permissions, right) && (isMine || isAllowed(permissions, claim));
    return {
      accessDialogs: isAllowed(permissions, "backoffice_dialogs"),
      accessInfoEdit: may("orders_info_editing"),
      accessLinesEdit: may("orders_content_editing"),
      accessPriceEdit: may("orders_prices_and_coupons_editing"),
      accessDeleteOrder: !isArchived && may("orders_deleting"),
      accessRestoreOrder: !!isArchived && may("orders_deleting"),
    };
  },
);
