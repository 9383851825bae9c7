import { useTypeSelector } from "@/core/state";
import { salesChannelsSelector } from "@/data/dictionarySelectors";

/** Only Wildberries supplies are created by hand. Unlike elsewhere, being the owner doesn't stand in for the right. */
export const useMayCreateSupply = () =>
  useTypeSelector(
    (state) =>
      state.loginData.currentUserPermissions?.backoffice_marketplaces === "full" &&
      salesChannelsSelector(state).some(({ key }) => key === "wildberries"),
  );
