import type { Permissions } from "./session";
import type { RootState } from "./state";

/** The owner and administrators may do everything, others what they were given any of. */
export const isAllowed = (permissions: Permissions, ...rights: string[]) =>
  !!(permissions.owner || permissions.shop_admin || rights.some((right) => permissions[right]));

/** Tells whether the current user has one of the rights. */
export const createRightSelector =
  (...rights: string[]) =>
  ({ loginData }: RootState) =>
    isAllowed(loginData.currentUserPermissions, ...rights);
