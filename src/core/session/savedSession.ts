import { waitForSession } from "../requests/requests";
import type { CompoundAction } from "../state";
import { getAccount } from "./accountRequests";
import { checkAuthorizationSuccess, setLoginData } from "./session";

interface SessionCheck {
  answer: Promise<unknown>;
  askedAt: number;
  sessionNumber: number;
}

/** Milliseconds after which a start without an answer offers to try again or to choose another store. */
export const PATIENCE = 15_000;

/** The check from the start of the app. `AuthLoadingScreen` takes it over instead of sending a second one. */
let first: SessionCheck | undefined;

/** Asks the store whether the saved session is still valid. */
export const askForSession =
  (isBackground?: boolean): CompoundAction<SessionCheck> =>
  (dispatch, getState) => {
    const { sessionNumber } = getState().loginData;
    const running = first?.sessionNumber === sessionNumber ? first : undefined;
    first = undefined;
    if (running) return running;
    return { answer: dispatch(getAccount({ skipToast: true, isBackground })), askedAt: Date.now(), sessionNumber };
  };

/**
 * Checks the saved session and loads the content of the first screen at the same time. If the check fails or takes too long,
 * the sign-in screens take over.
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
    // The content usually arrives right after the check: waiting for it saves a second render.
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
