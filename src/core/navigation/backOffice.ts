import { strings } from "@/texts/strings";
import { Toast } from "../notices/toast";
import { buildAdmin2Url, buildUrl, openTempUrl } from "../requests/addresses";
import { FORBIDDEN } from "../requests/httpStatus";
import { createThunk, type RequestFailure, withFields } from "../requests/requests";
import { isStoreAddress, selectCurrentAccount } from "../session/accounts";
import type { CompoundAction } from "../state";

const [askTempUrl] = createThunk<string, { url: string }>(
  "show/tempUrl",
  (address) => ({ url: "~generate_auth_url.json", params: { continue: address } }),
  withFields("url"),
);

/** Requests a one-time address that opens the given page signed in. Only for the stores' own sites. */
export const showTempUrl =
  (address: string): CompoundAction<Promise<{ url: string }>> =>
  async (dispatch, getState) => {
    if (!isStoreAddress(address, getState())) throw { response: { status: FORBIDDEN } } satisfies RequestFailure;
    return dispatch(askTempUrl(address));
  };

/** Opens an admin page of the current store outside the app, signed in. */
export const openBackOfficePath =
  (path?: string, admin2 = true): CompoundAction<Promise<void>> =>
  async (dispatch, getState) => {
    const account = selectCurrentAccount(getState());
    if (!account) return;
    const build = admin2 ? buildAdmin2Url : buildUrl;
    try {
      openTempUrl(await dispatch(showTempUrl(build(account.main_host_protocol, account.main_host, path))));
    } catch (error) {
      showTempUrlError(error as RequestFailure);
    }
  };

export function showTempUrlError({ response }: RequestFailure) {
  // Without an answer, the connection error has been shown already.
  if (!response) return;
  Toast.showError(response.status === FORBIDDEN ? strings.noAccess : strings.showTempUrlNoAccess);
}
