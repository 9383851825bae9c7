import { useTypeSelector } from "@/core/state";
import { salesChannelsSelector } from "@/data/dictionarySelectors";

/** Only supplies for Wildberries are made by hand. No other right, not even the owner's, stands in for this one. */
export const useMayCreateSupply = () =>
  useTypeSelector(
    (state) =>
      state.loginData.currentUserPermissions?.backoffice_marketplaces === "full" &&
      salesChannelsSelector(state).some(({ key }) => key === "wildberries"),
  );
