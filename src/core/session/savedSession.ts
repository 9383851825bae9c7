import { waitForSession } from "../requests/requests";
import type { CompoundAction } from "../state";
import { getAccount } from "./accountRequests";
import { checkAuthorizationSuccess, setLoginData } from "./session";

interface SessionCheck {
  answer: Promise<unknown>;
  askedAt: number;
  sessionNumber: number;
}

/** Milliseconds until a start without an answer offers ways on. */
export const PATIENCE = 15_000;

/** The check that the app started with: a screen that takes over needn't ask again. */
let first: SessionCheck | undefined;

/** Asks the store whether the session holds. */
export const askForSession = (): CompoundAction<SessionCheck> => (dispatch, getState) => {
  const { sessionNumber } = getState().loginData;
  const running = first?.sessionNumber === sessionNumber ? first : undefined;
  first = undefined;
  return running ?? { answer: dispatch(getAccount({ skipToast: true })), askedAt: Date.now(), sessionNumber };
};

/**
 * Checks the presumed session and asks for what its first screen shows, in one round trip. What fails or takes too long
 * is left to the screens of who is signed out.
 */
export const startPresumedSession =
  (load: () => CompoundAction<Promise<unknown>>): CompoundAction<Promise<void>> =>
  async (dispatch, getState) => {
    const isPresumed = () => getState().loginData.isPresumed;
    if (!isPresumed()) return;
    const check = dispatch(askForSession());
    first = check;
    const holds = succeeds(check.answer);
    waitForSession(holds);
    const content = succeeds(dispatch(load()));
    const giveUp = () => isPresumed() && dispatch(setLoginData({ isPresumed: false }));
    const patience = setTimeout(giveUp, PATIENCE);
    const isValid = await holds;
    clearTimeout(patience);
    if (!isValid) return void giveUp();
    // Both come nearly together: then nothing has to be drawn twice.
    await Promise.race([content, new Promise((resolve) => setTimeout(resolve, 100))]);
    if (!isPresumed()) return;
    first = undefined;
    dispatch(checkAuthorizationSuccess());
  };

const succeeds = (answer: Promise<unknown>) =>
  answer.then(
    () => true,
    () => false,
  );
