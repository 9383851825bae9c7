import { CreateSupplyScreen } from "@/screens/supplies/CreateSupplyScreen";
import { SuppliesFiltersScreen } from "@/screens/supplies/SuppliesFiltersScreen";
import { SuppliesScreen } from "@/screens/supplies/SuppliesScreen";
import { SupplyPickScreen } from "@/screens/supplies/SupplyPickScreen";
import { SupplyScreen } from "@/screens/supplies/SupplyScreen";
import { strings } from "@/texts/strings";
import { accept, filtersHeader, header, idOfParams, titleOr } from "../options";

export const supplyTabs = {
  Supplies: { getComponent: () => SuppliesScreen, options: { title: strings.supplies.title } },
};

export const supplyRoutes = {
  Supply: { getComponent: () => SupplyScreen, options: header(titleOr(strings.supplies.item)), getId: idOfParams },
  CreateSupply: {
    getComponent: () => CreateSupplyScreen,
    options: header(strings.supplies.createSupply, { right: accept }),
  },
  SuppliesFilters: { getComponent: () => SuppliesFiltersScreen, options: filtersHeader },
  SuppliesInOrder: { getComponent: () => SupplyPickScreen, options: header(strings.supplies.title, { isFlat: true }) },
};
