import { loadReliably } from "../requests/loadReliably";
import type { RootState } from "../state";
import type { Permissions, Right } from "./session";
import { getUserPermissions } from "./signIn";

/** The owner and administrators may do everything. Others need one of the given rights. */
export const isAllowed = (permissions: Permissions, ...rights: Right[]) =>
  !!(permissions.owner || permissions.shop_admin || rights.some((right) => permissions[right]));

/** Tells whether the current user has one of the rights. */
export const createRightSelector =
  (...rights: Right[]) =>
  ({ loginData }: RootState) =>
    isAllowed(loginData.currentUserPermissions, ...rights);

/** Loads the user's rights. Without them the app offers nothing to change. */
export const loadRights = () => loadReliably(getUserPermissions);
