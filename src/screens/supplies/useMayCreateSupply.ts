import { useTypeSelector } from "@/core/state";
import { salesChannelsSelector } from "@/data/dictionarySelectors";
import { mayChangeSupplies } from "./mayChangeSupplies";

/** Only supplies for Wildberries are made by hand. */
export const useMayCreateSupply = () =>
  useTypeSelector(
    (state) => mayChangeSupplies(state) && salesChannelsSelector(state).some(({ key }) => key === "wildberries"),
  );
