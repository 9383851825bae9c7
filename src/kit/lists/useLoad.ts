import { useEffect, useRef, useState } from "react";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import type { RequestFailure } from "@/core/requests";
import { type CompoundAction, useAppDispatch } from "@/core/state";
import { type ListFailure, reasonOf } from "./usePagedList";

interface Loaded<Answer> {
  /** What came last; it stays while it is loaded again. */
  answer?: Answer;
  failure?: ListFailure;
  /** The user sees that it is loading. */
  refreshing: boolean;
}

/** Loads something when the screen opens and tells how it goes. The latest load counts. */
export function useLoad<Answer>(load: () => CompoundAction<Promise<Answer>>) {
  const dispatch = useAppDispatch();
  const latest = useRef<Promise<Answer>>(undefined);
  const [state, setState] = useState<Loaded<Answer>>({ refreshing: true });

  const run = (refreshing: boolean) => {
    const loading = dispatch(load());
    latest.current = loading;
    const end = (result: Partial<Loaded<Answer>>) => {
      if (latest.current !== loading) return;
      latest.current = undefined;
      setState(({ answer }) => ({ answer, ...result, refreshing: false }));
    };
    setState(({ answer, failure }) => ({ answer, refreshing, failure: refreshing ? undefined : failure }));
    loading.then(
      (answer) => end({ answer }),
      (error: RequestFailure) => end({ failure: reasonOf(error) }),
    );
  };

  const refresh = useStableCallback(() => run(true));
  useEffect(refresh, []);

  return { ...state, refresh, refreshQuietly: useStableCallback(() => run(false)) };
}
