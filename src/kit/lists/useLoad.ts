import { useEffect, useRef, useState } from "react";
import { useReconnection } from "@/core/hooks/useReconnection";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { type ListFailure, reasonOf } from "@/core/requests/listFailure";
import { newsCount } from "@/core/requests/outdated";
import type { RequestFailure } from "@/core/requests/requests";
import { type CompoundAction, useAppDispatch } from "@/core/state";
import { afterFirstPicture } from "@/platform/firstPicture";

interface Loaded<Answer> {
  /** The latest answer. It stays during the next load, and if that fails. */
  answer?: Answer;
  failure?: ListFailure;
  /** It is loading, with a visible sign of it. */
  refreshing: boolean;
  /** It is loading, with or without a sign. */
  isLoading?: boolean;
  /** Counts the loads, see `useBeside`. */
  round: number;
  /** The `round` that brought the answer. Another load may be running. */
  answeredRound?: number;
  /** The answer belongs to a load that began after the last `renew`. */
  isFresh: boolean;
}

/**
 * Loads something when the screen opens, and for each new subject, such as an id. Returns the state of the load. A
 * subject of `null` isn't known yet: nothing loads.
 */
export function useLoad<Answer>(load: () => CompoundAction<Promise<Answer>>, subject?: unknown) {
  const dispatch = useAppDispatch();
  /** `isOld`: there was news after its start, so another load follows. */
  const running = useRef<{ news: number; isOld?: boolean }>(undefined);
  const [{ of, ...loaded }, setLoaded] = useState<Loaded<Answer> & { of: unknown }>(() => nothingOf(subject));
  // Drops the state of another subject. `Object.is`, since an id that is missing in a notification is NaN.
  if (!Object.is(of, subject)) setLoaded(nothingOf(subject));

  const run = (refreshing: boolean) => {
    const own: typeof running.current = { news: newsCount() };
    running.current = own;
    const loading = dispatch(load());
    setLoaded(({ round, ...last }) => ({ ...last, refreshing, isLoading: true, round: round + 1 }));
    const end = (result: Pick<Loaded<Answer>, "answer" | "failure">) => {
      if (running.current !== own) return;
      running.current = undefined;
      setLoaded(({ answer, round, answeredRound, isFresh }) => ({
        answer,
        ...result,
        round,
        answeredRound: result.failure ? answeredRound : round,
        isFresh: isFresh || !result.failure,
        refreshing: false,
        of: subject,
      }));
      if (own.isOld) run(false);
    };
    loading.then(
      (answer) => end({ answer }),
      (error: RequestFailure) => end({ failure: reasonOf(error) }),
    );
  };

  useEffect(() => {
    // After the first frame, which shows what is known already: sending a request takes time, too.
    if (subject !== null) return afterFirstPicture(() => run(true));
  }, [subject]);

  const hasBegun = loaded.round > 0;
  const refreshQuietly = useStableCallback(() => {
    if (!running.current) return hasBegun && run(false);
    if (running.current.news !== newsCount()) running.current.isOld = true;
  });
  useReconnection(loaded.failure === "offline", refreshQuietly, loaded.isLoading);

  return {
    ...loaded,
    refresh: useStableCallback(() => {
      if (running.current) setLoaded((last) => ({ ...last, refreshing: true }));
      else if (hasBegun) run(true);
    }),
    refreshQuietly,
    /** Loads it quietly, and drops a load that is running: its answer would be outdated. */
    renew: useStableCallback(() => {
      if (!hasBegun) return;
      run(loaded.refreshing);
      setLoaded((last) => ({ ...last, isFresh: false }));
    }),
  };
}

const nothingOf = (subject: unknown) => ({ of: subject, refreshing: subject !== null, round: 0, isFresh: false });
