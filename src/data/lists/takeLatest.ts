import type { ActionReducerMapBuilder, Draft } from "@reduxjs/toolkit";
import type { RequestAction } from "@/core/requests/requests";
import type { RootState } from "@/core/state";
import type { FiguresSource, Load } from "./sources";

export interface Asked {
  /** What each request was sent with last. */
  asked: Record<string, string | undefined>;
  /** What the answers in the state were asked with. */
  answered: Record<string, string | undefined>;
  /** Answers that a change made here has overtaken. */
  overtaken: string[];
}

export const nothingAsked = (): Asked => ({ asked: {}, answered: {}, overtaken: [] });

/** After a change that all figures follow from. They stay in sight until they are loaded again. */
export function overtakeAll(state: Asked) {
  state.overtaken = Object.keys(state.answered);
}

/**
 * Puts an answer into the state unless something else is asked for by now: figures must belong to the period shown.
 * `forget` takes away what answers something else, where it can't be told apart.
 */
export function takeLatest<State extends Asked, Arg, Result>(
  builder: ActionReducerMapBuilder<State>,
  { pending, fulfilled }: RequestAction<Arg, Result>,
  take: (state: Draft<State>, answer: Result) => void,
  forget?: (state: Draft<State>) => void,
) {
  builder
    .addCase(pending, (state, { meta }) => {
      const question = JSON.stringify(meta.arg);
      if (state.asked[pending.type] !== question) forget?.(state);
      state.asked[pending.type] = question;
    })
    .addCase(fulfilled, (state, { payload, meta }) => {
      const question = JSON.stringify(meta.arg);
      if (state.asked[pending.type] !== question) return;
      state.answered[pending.type] = question;
      state.overtaken = state.overtaken.filter((type) => type !== pending.type);
      take(state, payload);
    });
}

/** Hands out the figures that one request fills, see `useFigures`. */
export const figuresSource = <Question>(
  stateOf: (state: RootState) => Asked & { noAccess: boolean },
  load: (question: Question) => Load,
  { pending }: Pick<RequestAction<Question, unknown>, "pending">,
): FiguresSource<Question> => ({
  load,
  asked: (state) => stateOf(state).asked[pending.type],
  answered: (state) => stateOf(state).answered[pending.type],
  isOvertaken: (state) => stateOf(state).overtaken.includes(pending.type),
  noAccess: (state) => stateOf(state).noAccess,
});
