import { UNAUTHORIZED } from "@/core/requests/httpStatus";
import type { RequestFailure } from "@/core/requests/requests";
import { getMessengersToken, getTicketsToken } from "@/core/session/signIn";
import type { CompoundAction } from "@/core/state";

type Token = "ticketsToken" | "messengersToken";

const fetchToken: Record<Token, () => CompoundAction<Promise<unknown>>> = {
  ticketsToken: getTicketsToken,
  messengersToken: getMessengersToken,
};

/** Some services want a token of their own. It is fetched when there is none, and once more when it is refused. */
export const withToken =
  <Answer>(token: Token, load: CompoundAction<Promise<Answer>>): CompoundAction<Promise<Answer>> =>
  async (dispatch, getState) => {
    if (!getState().loginData[token]) await dispatch(fetchToken[token]());
    try {
      return await dispatch(load);
    } catch (failure) {
      if ((failure as RequestFailure).response?.status !== UNAUTHORIZED) throw failure;
      await dispatch(fetchToken[token]());
      return dispatch(load);
    }
  };
