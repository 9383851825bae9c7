import type { Permissions } from "@/core/session/session";
import type { RootState } from "@/core/state";
import { orderRightsSelector } from "./orderRights";

const me = 7;
const colleague = 8;

const rightsOf = (currentUserPermissions: Permissions, responsible_user_id: number | null, archived = false) =>
  orderRightsSelector({ loginData: { currentUserPermissions, currentUserId: me } } as RootState, {
    responsible_user_id,
    archived,
  });

test.each<[string, Permissions, number | null, boolean]>([
  ["the owner may change any order", { owner: true }, colleague, true],
  ["staff may change their own", { orders_info_editing: true }, me, true],
  ["but none of a colleague's", { orders_info_editing: true, not_assigned_orders_editing: true }, colleague, false],
  [
    "unless they have the right to",
    { orders_info_editing: true, assigned_to_others_orders_editing: true },
    colleague,
    true,
  ],
  ["nor an unassigned one", { orders_info_editing: true, assigned_to_others_orders_editing: true }, null, false],
  ["unless they have the right to", { orders_info_editing: true, not_assigned_orders_editing: true }, null, true],
  ["the right to edit unassigned orders isn't enough alone", { not_assigned_orders_editing: true }, null, false],
])("%s: %j", (_, permissions, responsible, expected) => {
  expect(rightsOf(permissions, responsible).accessInfoEdit).toBe(expected);
});

test("a deleted order can only be restored, any other only be deleted", () => {
  const permissions = { orders_deleting: true };
  expect(rightsOf(permissions, me)).toMatchObject({ accessDeleteOrder: true, accessRestoreOrder: false });
  expect(rightsOf(permissions, me, true)).toMatchObject({ accessDeleteOrder: false, accessRestoreOrder: true });
});
