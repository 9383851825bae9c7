import type { RootState } from "@/core/state";

/** No other right, not even the owner's, stands in for this one. */
export const mayChangeSupplies = ({ loginData }: RootState) =>
  loginData.currentUserPermissions?.backoffice_marketplaces === "full";
