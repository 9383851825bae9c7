import { createEntityAdapter, createSlice, type EntityState, isAnyOf } from "@reduxjs/toolkit";
import { entitySelectors } from "@/core/entitySelectors";
import { asList, createThunk } from "@/core/requests/requests";

/** A step that the platform suggests to a new store. */
export interface FirstStep {
  id: number;
  handle: string;
  title: string;
  /** HTML */
  description: string;
  /** The text of the step's button. */
  button: string;
  /** The button's target: a web address, "<stack>/<screen>" or a screen. */
  url: string | null;
  /** The path of a picture on the platform's website. */
  image_url?: string | null;
  position: number;
}

export const [getFirstSteps, getFirstStepsThunk] = createThunk<void, FirstStep[]>(
  "index/firstSteps",
  () => ({
    url: "~mobile/first_steps.json",
  }),
  asList,
);

/** Skips a step, or all of them with "all_steps". The answer contains the remaining ones. */
export const [skipFirstStep, skipFirstStepThunk] = createThunk<FirstStep["handle"], FirstStep[]>(
  "update/firstSteps",
  (handle) => ({ url: "~mobile/first_steps/skip_step.json", method: "POST", data: { handle } }),
  asList,
);

type FirstStepsState = EntityState<FirstStep, number> & { fetching: boolean };

declare module "@/core/state" {
  interface RootState {
    firstSteps: FirstStepsState;
  }
}

const adapter = createEntityAdapter<FirstStep>();
const initialState = (): FirstStepsState => adapter.getInitialState({ fetching: false });

export const { reducer: firstSteps } = createSlice({
  name: "firstSteps",
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder
      .addMatcher(isAnyOf(getFirstStepsThunk.pending, skipFirstStepThunk.pending), (state) => {
        state.fetching = true;
      })
      .addMatcher(isAnyOf(getFirstStepsThunk.fulfilled, skipFirstStepThunk.fulfilled), (state, { payload }) => {
        adapter.setAll(state, payload);
        state.fetching = false;
      })
      .addMatcher(isAnyOf(getFirstStepsThunk.rejected, skipFirstStepThunk.rejected), (state) => {
        state.fetching = false;
      });
  },
});

export const { selectAll: firstStepsSelector } = entitySelectors((state) => state.firstSteps);
