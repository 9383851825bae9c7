import { getClientTypes, getFields } from "@/core/dictionaries";
import { type AppDispatch, useTypeSelector } from "@/core/state";
import { useLoad } from "@/kit/lists/useLoad";

/** What the store asks of its clients. Without it a form would look finished and ask for nothing. */
export function useClientDictionaries() {
  const isLoaded = useTypeSelector(({ fields, clientTypes }) => !!fields.isLoaded && !!clientTypes.isLoaded);
  return { isLoaded, ...useLoad(load, isLoaded ? null : undefined) };
}

const load = () => (dispatch: AppDispatch) => Promise.all([dispatch(getFields()), dispatch(getClientTypes())]);
