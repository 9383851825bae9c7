import { dictionaryNames, loadDictionaries } from "@/core/dictionaries";
import { loadReliably } from "@/core/requests/loadReliably";
import { getAccount } from "@/core/session/accountRequests";
import { loadRights } from "@/core/session/rights";
import { getMessengersToken } from "@/core/session/signIn";
import { type CompoundAction, dispatchInSession } from "@/core/state";
import { getNotifications } from "@/data/account/notifications";
import { getCollections } from "@/data/catalogue/collections";
import { getAllOptions, getAllValues } from "@/data/catalogue/productOptions";
import { getAllProperties } from "@/data/catalogue/productProperties";
import { getClientTags } from "@/data/clients/clientTags";
import { getMessengersChannels } from "@/data/messages/chats";

const storeLoads: (() => CompoundAction<Promise<unknown>>)[] = [
  ...dictionaryNames.map((name) => () => loadDictionaries([name])),
  loadRights,
  getAllProperties,
  getAllOptions,
  getAllValues,
  getAccount,
  getClientTags,
  () => getNotifications({ page: 1 }),
  () => getCollections({ parent_id: null }),
];

/**
 * Loads the data that many screens share, after the first screen has rendered. Each request waits for an idle moment of its
 * own, so that a press isn't delayed by all of them. Resolves when all have ended, failed ones included. If the session ends
 * first, the remaining requests aren't sent.
 */
export const startLoading = (): CompoundAction<Promise<void>> => async (send, getState) => {
  const dispatch = dispatchInSession({ dispatch: send, getState });
  await idleMoment();
  if (!getState().loginData.isAuthenticated) return;
  await Promise.allSettled(
    [loadMessengers, ...storeLoads].map(async (load) => {
      await idleMoment();
      await dispatch(load());
    }),
  );
};

const idleMoment = () => new Promise((resolve) => requestIdleCallback(resolve, { timeout: 1000 }));

/** Without the token there are no live messages. Without the channels, chats of a failed one would have an input. */
const getMessengers = (): CompoundAction<Promise<void>> => async (dispatch) => {
  // No error even at first: at each start the server refuses the token to staff without access to chats.
  await dispatch(getMessengersToken(true));
  await dispatch(getMessengersChannels());
};
const loadMessengers = () => loadReliably(getMessengers);
