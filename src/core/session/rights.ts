import { connection } from "../requests/connection";
import { reasonOf } from "../requests/listFailure";
import type { RequestFailure } from "../requests/requests";
import type { CompoundAction, RootState } from "../state";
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

/**
 * Loads the user's rights. Without them the app offers nothing to change, so a failed request is retried in the background
 * until it succeeds or is refused.
 */
export const loadRights = (): CompoundAction<Promise<unknown>> => (dispatch) => {
  const loading = dispatch(getUserPermissions());
  loading.catch((failure) => dispatch(repeat(failure, FIRST_PAUSE)));
  return loading;
};

/** Milliseconds before the first retry, doubled for each further one: this request may keep failing while others succeed. */
const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 60_000;

const repeat =
  (failure: RequestFailure, pause: number): CompoundAction<Promise<void>> =>
  async (dispatch, getState) => {
    const { sessionNumber } = getState().loginData;
    const reason = reasonOf(failure);
    if (reason === "noAccess") return;
    if (reason === "offline") await connection.untilReturn();
    await new Promise((resolve) => setTimeout(resolve, pause));
    const { loginData } = getState();
    const isMissing = Object.keys(loginData.currentUserPermissions).length === 0;
    if (!isMissing || loginData.sessionNumber !== sessionNumber) return;
    await dispatch(getUserPermissions(true)).catch((next) =>
      dispatch(repeat(next, Math.min(pause * 2, LONGEST_PAUSE))),
    );
  };
