import { Toast } from "@/core/notices/toast";
import { UNAUTHORIZED } from "@/core/requests/httpStatus";
import * as requests from "@/core/requests/requests";
import { getMessengersToken, getTicketsToken } from "@/core/session/signIn";
import type { CompoundAction } from "@/core/state";
import { strings } from "@/texts/strings";

type Token = "ticketsToken" | "messengersToken";

const fetchToken: Record<Token, (isBackground?: boolean) => CompoundAction<Promise<unknown>>> = {
  ticketsToken: getTicketsToken,
  messengersToken: getMessengersToken,
};

/** Fetches the service's own token if there is none. A refused token is replaced, and the request repeated, once. */
const withToken =
  <Answer>(token: Token, send: CompoundAction<Promise<Answer>>): CompoundAction<Promise<Answer>> =>
  async (dispatch, getState) => {
    const isRefused = (failure: unknown): failure is requests.RequestFailure =>
      (failure as requests.RequestFailure).response?.status === UNAUTHORIZED;
    if (!getState().loginData[token]) await dispatch(fetchToken[token]());
    try {
      return await dispatch(send);
    } catch (failure) {
      if (!isRefused(failure)) throw failure;
      await dispatch(fetchToken[token](failure.isBackground));
    }
    return dispatch(send).catch((failure) => {
      if (isRefused(failure) && !failure.isBackground) Toast.showError(strings.connectionError);
      throw failure;
    });
  };

const createWith =
  (token: Token, create: typeof requests.createThunk): typeof requests.createThunk =>
  (type, describe, transform) => {
    const [ask, outcomes] = create(type, describe, transform);
    return [(...args) => withToken(token, ask(...args)), outcomes];
  };

export const createMessengersThunk = createWith("messengersToken", requests.createMessengersThunk);
export const createTicketsThunk = createWith("ticketsToken", requests.createTicketsThunk);
