import { type DictionaryName, loadDictionaries } from "@/core/dictionaries";
import { useReconnection } from "@/core/hooks/useReconnection";
import { useOnSight } from "@/core/navigation/useOnSight";
import { type RootState, useAppDispatch, useTypeSelector } from "@/core/state";

/** Loads those of the store's lists that are missing, whenever the screen that needs them comes into sight. */
export function useDictionaries(names: readonly DictionaryName[]) {
  const dispatch = useAppDispatch();
  const missing = (state: RootState) => names.filter((name) => !state[name].isLoaded);
  const isLoaded = useTypeSelector((state) => missing(state).length === 0);
  const refreshing = useTypeSelector((state) => missing(state).some((name) => state[name].fetching));
  const failure = useTypeSelector((state) =>
    missing(state)
      .map((name) => state[name].failure)
      .find(Boolean),
  );

  const refresh = () => {
    dispatch((_, getState) => dispatch(loadDictionaries(missing(getState()))));
  };
  useOnSight(refresh);
  useReconnection(failure === "offline", refresh, refreshing);

  return { isLoaded, refreshing, failure, refresh };
}
