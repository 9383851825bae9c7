import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useState } from "react";
import { useSelector, useStore } from "react-redux";

/**
 * The state of all slices. Each slice adds its key in its own file, so that selectors in lower folders are typed
 * without imports from higher ones.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the slices
export interface RootState {}

export type AppDispatch = ThunkDispatch<RootState, unknown, UnknownAction>;

/** An action that reads the state and dispatches others. */
export type CompoundAction<Result = void> = (dispatch: AppDispatch, getState: () => RootState) => Result;

export const useTypeSelector = useSelector.withTypes<RootState>();

/**
 * Dispatches in the session in which the component was mounted. Once that has ended, no request is sent and no awaited
 * action settles, so that no request, message or page of one store follows in the next. Synchronous actions still run,
 * such as those that end a session.
 */
export function useAppDispatch(): AppDispatch {
  const store = useStore<RootState>();
  return useState(() => dispatchInSession(store))[0];
}

export function dispatchInSession(store: { dispatch: AppDispatch; getState: () => RootState }): AppDispatch {
  const { getState } = store;
  const session = getState().loginData.sessionNumber;
  const dispatch = (action: UnknownAction | ActionInSession) => {
    if (typeof action !== "function") return store.dispatch(action);
    const result = action(dispatch as AppDispatch, getState, session);
    return result instanceof Promise ? whileSession(session, getState, result) : result;
  };
  return dispatch as AppDispatch;
}

type ActionInSession = (dispatch: AppDispatch, getState: () => RootState, session: number) => unknown;

/** Settles only if the session still lasts then. */
export const whileSession = <Result>(session: number, getState: () => RootState, answer: Promise<Result>) =>
  new Promise<Result>((resolve, reject) => {
    const isOver = () => getState().loginData.sessionNumber !== session;
    answer.then(
      (result) => isOver() || resolve(result),
      (reason) => isOver() || reject(reason),
    );
  });
