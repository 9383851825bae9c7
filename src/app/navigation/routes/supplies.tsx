import { strings } from "@/texts/strings";
import { later } from "../later";
import { accept, filtersHeader, header, idOfParams, titleOr } from "../options";

export const supplyTabs = {
  Supplies: { component: later("SuppliesScreen"), options: { title: strings.supplies.title } },
};

export const supplyRoutes = {
  Supply: { component: later("SupplyScreen"), options: header(titleOr(strings.supplies.item)), getId: idOfParams },
  CreateSupply: {
    component: later("CreateSupplyScreen"),
    options: header(strings.supplies.createSupply, { right: accept }),
  },
  SuppliesFilters: { component: later("SuppliesFiltersScreen"), options: filtersHeader },
  SuppliesInOrder: { component: later("SupplyPickScreen"), options: header(strings.supplies.title, { isFlat: true }) },
};
