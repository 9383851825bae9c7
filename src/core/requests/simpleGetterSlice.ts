import { createEntityAdapter, createSlice, type EntityId, type EntityState } from "@reduxjs/toolkit";
import { entitySelectors } from "../entitySelectors";
import type { RootState } from "../state";
import { type ListFailure, reasonOf } from "./listFailure";
import type { Query } from "./query";
import { asList, createThunk, type RequestDescription } from "./requests";

export type DictionaryState<Entry, Id extends EntityId = number> = EntityState<Entry, Id> & {
  fetching: boolean;
  /** Only if it is set does an empty list mean that there is nothing. */
  isLoaded?: boolean;
  /** Why the last load failed. */
  failure?: ListFailure;
};

interface Settings<Entry, Id, Answer> {
  requestMethod?: RequestDescription["method"];
  requestFormat?: string;
  params?: Query;
  mayBeNull?: boolean;
  transformResponse?: (answer: Answer) => Entry[];
  adapterParams?: { selectId: (entry: Entry) => Id };
}

/**
 * A reference list of the store, loaded as a whole and read by id. Returns its reducer, request, selectors and request
 * action.
 */
export function createSimpleGetterSlice<Entry, Id extends EntityId = number, Answer = Entry[]>(
  name: keyof RootState & string,
  path: string,
  {
    requestMethod,
    requestFormat = ".json",
    params,
    mayBeNull,
    transformResponse,
    adapterParams,
  }: Settings<Entry, Id, Answer> = {},
) {
  const [get, getThunk] = createThunk<void, Entry[], Answer>(
    `index/${name}`,
    // No toast: `WithDictionaries` shows the failure where the list is needed.
    () => ({ url: path + requestFormat, method: requestMethod, params, mayBeNull, meta: { skipToast: true } }),
    (answer) => asList(transformResponse ? transformResponse(answer) : (answer as unknown as Entry[])),
  );
  const adapter = createEntityAdapter<Entry, Id>({
    selectId: adapterParams?.selectId ?? ((entry) => (entry as { id: Id }).id),
  });
  const initialState = (): DictionaryState<Entry, Id> => adapter.getInitialState({ fetching: false });

  const { reducer } = createSlice({
    name,
    initialState,
    reducers: {},
    extraReducers: (builder) => {
      builder
        .addCase(getThunk.pending, (state) => {
          state.fetching = true;
        })
        .addCase(getThunk.fulfilled, (_, { payload }) => adapter.setAll({ ...initialState(), isLoaded: true }, payload))
        .addCase(getThunk.rejected, (state, { payload }) => {
          state.fetching = false;
          state.failure = reasonOf(payload);
        });
    },
  });

  const createSelectors = () => entitySelectors((state) => state[name] as unknown as DictionaryState<Entry, Id>);

  return [reducer, get, createSelectors, getThunk] as const;
}
