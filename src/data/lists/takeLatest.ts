import type { ActionReducerMapBuilder, Draft } from "@reduxjs/toolkit";
import type { RequestAction } from "@/core/requests";

export interface Asked {
  /** What each request was sent with last. */
  asked: Record<string, string | undefined>;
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
      if (state.asked[pending.type] === JSON.stringify(meta.arg)) take(state, payload);
    });
}
