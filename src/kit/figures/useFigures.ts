import { useRef } from "react";
import { useOnSight } from "@/core/navigation/useOnSight";
import { useOutdated } from "@/core/requests/outdated";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import type { FiguresSource } from "@/data/lists/sources";
import { useLoad } from "../lists/useLoad";

/**
 * Loads figures for each new question, and again after `noteOutdated` or a change of what they depend on. The slice
 * keeps the figures, this hook tells whether they can be shown. A `subject` of null delays the load.
 */
export function useFigures<Question>(
  { load, answered, isOvertaken, noAccess }: FiguresSource<Question>,
  question: Question,
  subject: unknown = question,
) {
  const { refreshing, failure, refresh, refreshQuietly, answeredRound } = useLoad(() => load(question), subject);
  const dispatch = useAppDispatch();
  const answeredQuestion = useTypeSelector(answered);
  const returns = useOutdated();
  const loaded = useRef(returns);

  useOnSight(() => {
    const isOld = loaded.current !== returns;
    loaded.current = returns;
    // Try again after a failure whenever the screen comes back into sight.
    if (failure) refresh();
    else if (isOld || dispatch((_, getState) => isOvertaken(getState()))) refreshQuietly();
    // Also after each answer: it may be outdated already.
  }, `${returns} ${answeredRound}`);

  return {
    refreshing,
    failure,
    refresh,
    noAccess: useTypeSelector(noAccess),
    /** There are figures, maybe of the previous question. Without any the slice has only zeros. */
    isKnown: answeredQuestion !== undefined,
    isCurrent: answeredQuestion === JSON.stringify(question),
  };
}

export type LoadedFigures = ReturnType<typeof useFigures>;
