import type { RootState } from "../state";
import type { Permissions, Right } from "./session";

/** The owner and administrators may do everything, others what they were given any of. */
export const isAllowed = (permissions: Permissions, ...rights: Right[]) =>
  !!(permissions.owner || permissions.shop_admin || rights.some((right) => permissions[right]));

/** Tells whether the current user has one of the rights. */
export const createRightSelector =
  (...rights: Right[]) =>
  ({ loginData }: RootState) =>
    isAllowed(loginData.currentUserPermissions, ...rights);
