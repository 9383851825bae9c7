import { useRef } from "react";
import { useOnSight } from "@/core/navigation/useOnSight";
import { useOutdated } from "@/core/requests/outdated";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import type { FiguresSource } from "@/data/lists/sources";
import { useLoad } from "../lists/useLoad";

/**
 * Loads figures for each new question, and again when the user is back after a while or has changed what they follow from. The slice keeps them; what is told
 * here is how far they can be shown. `subject` may hold a load back that the question alone would begin.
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
    // Whoever looks again after a failure hopes for better.
    if (failure) refresh();
    else if (isOld || dispatch((_, getState) => isOvertaken(getState()))) refreshQuietly();
    // An answer may have been overtaken on its way.
  }, `${returns} ${answeredRound}`);

  return {
    refreshing,
    failure,
    refresh,
    noAccess: useTypeSelector(noAccess),
    /** There are figures, if only those of the former question. Without them there is nothing but zeros. */
    isKnown: answeredQuestion !== undefined,
    isCurrent: answeredQuestion === JSON.stringify(question),
  };
}

export type LoadedFigures = ReturnType<typeof useFigures>;
