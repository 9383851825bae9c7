import type { CompoundAction } from "../state";
import { connection } from "./connection";
import { reasonOf } from "./listFailure";
import type { RequestFailure } from "./requests";

type Load = (isBackground?: boolean) => CompoundAction<Promise<unknown>>;

/** The latest call for each load. Only that one is retried: each session and each return to the app begins another. */
const latest = new Map<Load, Promise<unknown>>();

/** For data that the app can't do without: a failed load is retried in the background until it succeeds or is refused. */
export const loadReliably =
  (load: Load): CompoundAction<Promise<unknown>> =>
  (dispatch) => {
    const loading = dispatch(load());
    latest.set(load, loading);
    loading.catch((failure) => dispatch(repeat(load, loading, failure, FIRST_PAUSE)));
    return loading;
  };

/** Milliseconds before the first retry, doubled for each further one: this request may keep failing while others succeed. */
const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 60_000;

const repeat =
  (load: Load, own: Promise<unknown>, failure: RequestFailure, pause: number): CompoundAction<Promise<void>> =>
  async (dispatch) => {
    const reason = reasonOf(failure);
    if (reason === "noAccess") return;
    if (reason === "offline") await connection.untilReturn();
    await new Promise((resolve) => setTimeout(resolve, pause));
    if (latest.get(load) !== own) return;
    await dispatch(load(true)).catch((next) => dispatch(repeat(load, own, next, Math.min(pause * 2, LONGEST_PAUSE))));
  };
