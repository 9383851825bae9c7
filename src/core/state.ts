import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useDispatch, useSelector } from "react-redux";

/** The whole state. Each slice adds its key where it is defined, so that selectors are typed without looking upwards. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the slices
export interface RootState {}

export type AppDispatch = ThunkDispatch<RootState, unknown, UnknownAction>;

/** An action that reads the state and dispatches others. */
export type CompoundAction<Result = void> = (dispatch: AppDispatch, getState: () => RootState) => Result;

export const useTypeSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
