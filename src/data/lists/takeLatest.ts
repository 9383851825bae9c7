import type { ActionReducerMapBuilder, Draft } from "@reduxjs/toolkit";
import type { RequestAction } from "@/core/requests/requests";
import type { RootState } from "@/core/state";
import { noteNoAccess } from "./noteNoAccess";
import type { FiguresSource, Load } from "./sources";

/** The part of a slice that keeps track of its figures' questions. */
export interface Asked {
  questions: Partial<Record<string, Question>>;
  /** The number of changes made here that affect all figures. */
  changes: number;
}

/** The state of one request. Questions are kept as JSON. */
interface Question {
  /** The last question sent, and the value of `changes` at that time. */
  asked?: string;
  askedAfter: number;
  /** The same for the question that was answered last. */
  answered?: string;
  answeredAfter: number;
  /** The server has answered 403. */
  noAccess: boolean;
}

export const nothingAsked = (): Asked => ({ questions: {}, changes: 0 });

/** To be called after a change that affects all figures. They stay in sight until they are loaded again. */
export function overtakeAll(state: Asked) {
  state.changes++;
}

/** Takes an answer only if it belongs to the last question: figures must match the chosen period. */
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

/** The figures of one request, for `useFigures`. */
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
