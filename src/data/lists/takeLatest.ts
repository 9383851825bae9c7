import type { ActionReducerMapBuilder, Draft } from "@reduxjs/toolkit";
import type { RequestAction } from "@/core/requests/requests";
import type { RootState } from "@/core/state";
import { noteNoAccess } from "./noteNoAccess";
import type { FiguresSource, Load } from "./sources";

/** What a slice knows of the questions that its figures answer. */
export interface Asked {
  questions: Partial<Record<string, Question>>;
  /** How often something was changed here that all figures follow from. */
  changes: number;
}

/** All that is known of one request, with its questions as JSON. */
interface Question {
  /** What it was sent with last, and how many changes that was after. */
  asked?: string;
  askedAfter: number;
  /** The same of the answer in the state. */
  answered?: string;
  answeredAfter: number;
  /** The server has refused the figures to the user. */
  noAccess: boolean;
}

export const nothingAsked = (): Asked => ({ questions: {}, changes: 0 });

/** After a change that all figures follow from. They stay in sight until they are loaded again. */
export function overtakeAll(state: Asked) {
  state.changes++;
}

/** Puts an answer into the state unless something else is asked for by now: figures must belong to the period shown. */
export function takeLatest<State extends Asked, Arg, Result>(
  builder: ActionReducerMapBuilder<State>,
  { pending, fulfilled, rejected }: RequestAction<Arg, Result>,
  take: (state: Draft<State>, answer: Result) => void,
) {
  const questionIn = ({ questions }: Asked) => {
    questions[pending.type] ??= { askedAfter: 0, answeredAfter: 0, noAccess: false };
    return questions[pending.type] as Question;
  };
  builder
    .addCase(pending, (state, { meta }) => {
      Object.assign(questionIn(state), { asked: JSON.stringify(meta.arg), askedAfter: state.changes });
    })
    .addCase(fulfilled, (state, { payload, meta }) => {
      const question = questionIn(state);
      question.noAccess = false;
      if (question.asked !== JSON.stringify(meta.arg)) return;
      question.answered = question.asked;
      question.answeredAfter = question.askedAfter;
      take(state, payload);
    })
    .addCase(rejected, (state, action) => noteNoAccess(questionIn(state), action));
}

/** Hands out the figures that one request fills, see `useFigures`. */
export function figuresSource<Arg>(
  stateOf: (state: RootState) => Asked,
  load: (question: Arg) => Load,
  { pending }: Pick<RequestAction<Arg, unknown>, "pending">,
): FiguresSource<Arg> {
  const questionIn = (state: RootState) => stateOf(state).questions[pending.type];
  return {
    load,
    asked: (state) => questionIn(state)?.asked,
    answered: (state) => questionIn(state)?.answered,
    isOvertaken: (state) => (questionIn(state)?.answeredAfter ?? 0) < stateOf(state).changes,
    noAccess: (state) => questionIn(state)?.noAccess ?? false,
  };
}
