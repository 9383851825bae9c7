import type { CompoundAction } from "../state";
import { connection } from "./connection";
import { reasonOf } from "./listFailure";
import type { RequestFailure } from "./requests";

type Load = (isBackground?: boolean) => CompoundAction<Promise<unknown>>;

/** For data that the app can't do without: a failed load is retried in the background until it succeeds or is refused. */
export const loadReliably =
  (load: Load): CompoundAction<Promise<unknown>> =>
  (dispatch) => {
    const loading = dispatch(load());
    loading.catch((failure) => dispatch(repeat(load, failure, FIRST_PAUSE)));
    return loading;
  };

/** Milliseconds before the first retry, doubled for each further one: this request may keep failing while others succeed. */
const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 60_000;

const repeat =
  (load: Load, failure: RequestFailure, pause: number): CompoundAction<Promise<void>> =>
  async (dispatch, getState) => {
    const { sessionNumber } = getState().loginData;
    const reason = reasonOf(failure);
    if (reason === "noAccess") return;
    if (reason === "offline") await connection.untilReturn();
    await new Promise((resolve) => setTimeout(resolve, pause));
    if (getState().loginData.sessionNumber !== sessionNumber) return;
    await dispatch(load(true)).catch((next) => dispatch(repeat(load, next, Math.min(pause * 2, LONGEST_PAUSE))));
  };
